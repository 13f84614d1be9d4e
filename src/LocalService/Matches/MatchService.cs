/*
 * Holds the state of matchmaking in memory and moves players from Idle through Matching, OutRoom
 * and InRoom back to Idle. Changes come from two sides: requests of the games through
 * AnswerRequest, and a timer that runs UpdateMatches while somebody searches or plays. Both work
 * under one lock, which the private methods expect to be held already. Messages to the games are
 * not sent where they arise but collected in pendingNotices, and SendNotices delivers them at the
 * end of the locked section, after the reply.
 */
using CommonGameModule.PbCore;
using Google.Protobuf;
using Pavik.LocalService.Sockets;
using Proj_pavik.PbClientMsg;
using MsgCode = Proj_pavik.PbClientMsg.PbMatch.Types.MsgCode;

namespace Pavik.LocalService.Matches;

/// <summary>Finds opponents for players, or gives them a robot, and passes on the messages between the two games during a match.</summary>
internal sealed class MatchService : IDisposable
{
    private static readonly TimeSpan UpdateInterval = TimeSpan.FromMilliseconds(100);
    private static readonly TimeSpan ReconnectTimeout = TimeSpan.FromSeconds(20);
    /// <summary>
    /// Applies to a connection that is still open but silent; ReconnectTimeout applies once it is
    /// lost.
    /// </summary>
    private static readonly TimeSpan InactivityTimeout = TimeSpan.FromSeconds(30);

    private readonly Lock accessLock = new();
    private readonly Dictionary<long, MatchPlayer> players = [];
    /// <summary>
    /// In the order in which the searches began, so whoever has waited longest is considered first.
    /// </summary>
    private readonly List<MatchPlayer> searchingPlayers = [];
    private readonly List<MatchRoom> rooms = [];
    private readonly List<(MatchPlayer Player, MsgCode Id, IMessage Message)> pendingNotices = [];
    private readonly TimeProvider clock;
    private readonly ITimer updateTimer;
    /// <summary>
    /// Incremented before use, so the first room has id 1 and 0 can mean "no room" in messages.
    /// </summary>
    private long lastRoomId;

    public MatchService(TimeProvider clock)
    {
        this.clock = clock;
        // Created stopped. StartSearch sets it going, and UpdateMatches stops it when there is
        // nothing left to do.
        updateTimer = clock.CreateTimer(_ => UpdateMatches(), null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
    }

    /// <summary>Carries out a request. The answer is sent before all other messages that the request causes.</summary>
    /// <param name="account">The account whose game has sent the request.</param>
    /// <param name="reply">The empty reply, which is filled here and sent if there is no error.</param>
    /// <param name="send">Sends the reply, or the error in its place.</param>
    /// <exception cref="InvalidProtocolBufferException"/>
    public void AnswerRequest(ByteString request, long account, ClientConnection line, IMessage reply, Action<Errcode> send)
    {
        // Held until the reply and the notices are handed over, so that a timer update cannot put
        // a notice in front of the reply.
        lock (accessLock)
        {
            if (reply is SC_MATCH_PLAYER_LOGIN login)
                LogIn(account, line, login);
            // A login has just registered this connection and therefore passes. If the account has
            // since logged in over another connection, requests on the old one get MatchNotLogin.
            send(players.GetValueOrDefault(account) is { } player && player.Connection == line ? HandleRequest(request, player, reply) : Errcode.MatchNotLogin);
            SendNotices();
        }
    }

    /// <summary>Called for every message of a game, to note that the connection is alive.</summary>
    public void RecordActivity(ClientConnection line)
    {
        lock (accessLock)
            if (FindPlayer(line) is { } player)
                player.LastActivityTime = clock.GetUtcNow();
    }

    /// <summary>Called when a connection is lost.</summary>
    public void OnConnectionLost(ClientConnection line)
    {
        lock (accessLock)
        {
            // Finds nobody if a newer connection has taken over the account, so the late end of
            // the old one does not disturb the player.
            if (FindPlayer(line) is not { } player)
                return;
            // Must be cleared before ResetOrRemovePlayer, which removes only players without a
            // connection. A player in a room is kept and has 20 seconds from now to log in again.
            player.Connection = null;
            player.LastActivityTime = clock.GetUtcNow();
            if (player.Room is null)
                ResetOrRemovePlayer(player);
        }
    }

    public void Dispose() => updateTimer.Dispose();

    private MatchPlayer? FindPlayer(ClientConnection line)
        => line.LoginInfo is { } login && players.GetValueOrDefault(login.Player) is { } player && player.Connection == line ? player : null;

    private void LogIn(long account, ClientConnection line, SC_MATCH_PLAYER_LOGIN reply)
    {
        // A player who comes back keeps the existing entry, with its search or room, and the reply
        // tells the game where it stands.
        if (!players.TryGetValue(account, out var player))
        {
            player = new MatchPlayer(account);
            players.Add(account, player);
        }

        player.Connection = line;
        player.LastActivityTime = clock.GetUtcNow();
        reply.State = player.State;
        reply.RoomId = player.Room?.Id ?? 0;
    }

    private Errcode HandleRequest(ByteString request, MatchPlayer player, IMessage reply)
    {
        // The type of the empty reply tells which request came. The cases with a state check must
        // stay above the unchecked ones for the same types, or they would not be reached.
        switch (reply)
        {
            case SC_MATCH_APPLY applied:
                return StartSearch(CS_MATCH_APPLY.Parser.ParseFrom(request), player, applied);
            case SC_MATCH_CANCEL when player.State != PLayerStateEnum.Matching:
            case SC_MATCH_ROOM_CLIENT_NTF or SC_MATCH_ROOM_HEART_BEAT when player.State != PLayerStateEnum.InRoom:
                return Errcode.MatchPlayerStateErr;
            case SC_MATCH_CANCEL cancelled:
                // Read before leaving, because the mode comes from the search, which
                // LeaveQueueAndRoom clears.
                cancelled.Mode = player.Mode;
                LeaveQueueAndRoom(player);
                break;
            case SC_MATCH_ROOM_ENTER entered:
                return EnterRoom(CS_MATCH_ROOM_ENTER.Parser.ParseFrom(request).RoomId, player, entered);
            case SC_MATCH_ROOM_CLIENT_NTF:
                // InRoom is only set for a player with a room, and both are reset together, so the
                // room is not null here.
                ForwardEvents(CS_MATCH_ROOM_CLIENT_NTF.Parser.ParseFrom(request), player, player.Room!);
                break;
            case SC_MATCH_ROOM_FINISH finished:
                finished.Mode = player.Mode;
                LeaveQueueAndRoom(player);
                break;
            case not (SC_MATCH_PLAYER_LOGIN or SC_MATCH_ROOM_HEART_BEAT):
                return Errcode.MatchRequestErr;
        }

        return Errcode.MatchOk;
    }

    private Errcode StartSearch(CS_MATCH_APPLY wish, MatchPlayer player, SC_MATCH_APPLY reply)
    {
        if (player.State != PLayerStateEnum.Idle)
            return Errcode.MatchPlayerStateNotIdle;
        var (search, error) = MatchSearch.Create(wish, clock.GetUtcNow());
        if (search is null)
        {
            Console.Error.WriteLine($"The server refused to look for an opponent, because the game's request is invalid: {error}");
            return error;
        }

        player.Search = search;
        player.State = PLayerStateEnum.Matching;
        reply.Mode = search.Mode;
        searchingPlayers.Add(player);
        // Starts the timer, or begins its 100 milliseconds anew if it is already running.
        updateTimer.Change(UpdateInterval, UpdateInterval);
        return Errcode.MatchOk;
    }

    private Errcode EnterRoom(long roomId, MatchPlayer player, SC_MATCH_ROOM_ENTER reply)
    {
        if (player.Room is not { } room)
            return Errcode.MatchNotAssignedRoom;
        if (room.Id != roomId)
            return Errcode.MatchRoomNotExistent;
        if (player.State != PLayerStateEnum.OutRoom)
            return Errcode.MatchPlayerStateErr;
        player.State = PLayerStateEnum.InRoom;
        room.FillEnterReply(reply, player);
        // Against a robot, the single player's entry is enough. If an opponent has left before
        // this point, the condition stays false and the room is closed by its start timeout.
        if (room.HaveAllEntered)
        {
            room.HasStarted = true;
            QueueNotice(room, MsgCode.ScMatchRoomAllPlayerReadyNtf, new SC_MATCH_ROOM_ALL_PLAYER_READY_NTF());
        }

        return Errcode.MatchOk;
    }

    private void ForwardEvents(CS_MATCH_ROOM_CLIENT_NTF request, MatchPlayer player, MatchRoom room)
    {
        var admitted = player.ConsumeEventAllowance(request.Events.Count, clock.GetUtcNow());
        // Invalid events use up allowance too: of 50 events with an allowance of 40, the first 40
        // are checked, and if 3 of those are invalid, 37 are passed on.
        PlayerClientEventData[] events = [.. request.Events.Take(admitted).Where(PlayerDataValidator.IsValidEvent)];
        if (events.Length < request.Events.Count && !room.HasLoggedInvalidData)
        {
            room.HasLoggedInvalidData = true;
            Console.Error.WriteLine($"In match {room.Id}, the server dropped events that a game had sent, because they were invalid or too many.");
        }

        // The sender gets this notice as well; the entity id says whose events they are.
        if (events.Length > 0)
            QueueNotice(room, MsgCode.ScRoomPlayerClientEventNtf, new SC_ROOM_PLAYER_CLIENT_EVENT_NTF
            {
                EventPacketDatas = { new PlayerClientEventPacketData { EntitiyId = room.GetPlayerNumber(player), EventDatas = { events } } },
                Mode = player.Mode,
            });
    }

    /// <summary>Called regularly: finds opponents, and ends waits and matches that have taken too long.</summary>
    private void UpdateMatches()
    {
        lock (accessLock)
        {
            var now = clock.GetUtcNow();
            // Timed-out players go first, so that nobody is matched with them below. The loops run
            // over copies, because their bodies change the collections.
            foreach (var player in players.Values.Where(player => HasTimedOut(player, now)).ToArray())
                ResetOrRemovePlayer(player);
            foreach (var player in searchingPlayers.ToArray())
                if (player.State == PLayerStateEnum.Matching && FindMatchPlayers(player, now) is { } found)
                    OpenRoom(found, now);
            foreach (var room in rooms.Where(room => room.HasTimedOut(now)).ToArray())
                CloseRoom(room);
            // Players who are merely logged in do not keep the timer running, so their timeouts
            // are only checked once somebody searches again.
            if (searchingPlayers.Count + rooms.Count == 0)
                updateTimer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
            SendNotices();
        }
    }

    private static bool HasTimedOut(MatchPlayer player, DateTimeOffset now)
        => now - player.LastActivityTime >= (player.Connection is null ? ReconnectTimeout : InactivityTimeout);

    /// <returns>The players for a new match: two, or only this one for a match against a robot. Null as long as the player has to wait.</returns>
    private MatchPlayer[]? FindMatchPlayers(MatchPlayer player, DateTimeOffset now)
    {
        // Tries in turn an equal opponent, then anybody in the same mode, then a robot. Suppose a
        // robot wait of 5 seconds, a search timeout of 30 and a request that allows robots. With
        // another player idle, any opponent will do from 5 seconds on, and a robot comes at 12.
        // With nobody else logged in, the robot comes at 5.
        var search = player.Search!;
        var others = searchingPlayers.Where(other => other != player && other.Mode == player.Mode);
        if (others.FirstOrDefault(other => search.IsCompatibleWith(other.Search!, now)) is { } equal)
            return [player, equal];
        // The timeout is checked because a silent player whose connection is still open stays
        // registered after being reset.
        var loggedIn = players.Values.Where(other => other != player && other.Connection is not null && !HasTimedOut(other, now));
        if (!search.AcceptsAnyOpponent(now, isAlone: !loggedIn.Any()))
            return null;
        // Only this player's wait counts here; the other's score bounds are not asked.
        if (others.FirstOrDefault() is { } anybody)
            return [player, anybody];
        return search.AcceptsRobot(now, isSomebodyFree: loggedIn.Any(static other => other.Room is null)) ? [player] : null;
    }

    private void OpenRoom(MatchPlayer[] found, DateTimeOffset now)
    {
        var room = new MatchRoom(++lastRoomId, now, found);
        rooms.Add(room);
        foreach (var player in found)
        {
            searchingPlayers.Remove(player);
            // The room must be set before ChangeState, which reads its id for the notice.
            player.Room = room;
            ChangeState(player, PLayerStateEnum.OutRoom);
        }
    }

    private void CloseRoom(MatchRoom room)
    {
        // A copy, because each return to idle removes the player from this list.
        foreach (var player in room.RemainingPlayers.ToArray())
            ReturnToIdle(player);
    }

    private void ReturnToIdle(MatchPlayer player)
    {
        // The notice is created before the search is cleared, so that it still carries the mode.
        // Players who cancel or finish skip this method and get only their reply.
        if (player.State != PLayerStateEnum.Idle)
            ChangeState(player, PLayerStateEnum.Idle);
        LeaveQueueAndRoom(player);
    }

    private void ChangeState(MatchPlayer player, PLayerStateEnum state)
    {
        player.State = state;
        var roomId = state == PLayerStateEnum.Idle ? 0 : player.Room!.Id;
        pendingNotices.Add((
            player, MsgCode.ScMatchPlayerStateChangeNtf,
            new SC_MATCH_PLAYER_STATE_CHANGE_NTF { State = state, RoomId = roomId, Mode = player.Mode }));
    }

    /// <summary>
    /// Queues no notice, so the opponent is not told from here. The room lives on until its last
    /// player has left. Calling this for an idle player changes nothing.
    /// </summary>
    private void LeaveQueueAndRoom(MatchPlayer player)
    {
        searchingPlayers.Remove(player);
        if (player.Room is { } room)
        {
            room.RemovePlayer(player);
            if (room.RemainingPlayers.Count == 0)
                rooms.Remove(room);
        }

        player.State = PLayerStateEnum.Idle;
        player.Search = null;
        player.Room = null;
    }

    private void ResetOrRemovePlayer(MatchPlayer player)
    {
        ReturnToIdle(player);
        // A player with an open connection stays registered as idle and can search again without a
        // new login.
        if (player.Connection is null)
            players.Remove(player.AccountId);
    }

    private void QueueNotice(MatchRoom room, MsgCode id, IMessage message)
    {
        // Players who have not entered yet are included. They share one message object, so it must
        // not be changed after queuing.
        foreach (var player in room.RemainingPlayers)
            pendingNotices.Add((player, id, message));
    }

    private void SendNotices()
    {
        // The connection is looked up only now, so a notice for a player who has lost it is
        // dropped.
        foreach (var (player, id, message) in pendingNotices)
            _ = player.Connection?.TrySend(PacketFramer.CreateFrame(new PbPacket { Cmd = (int)id, Body = message.ToByteString() }));
        pendingNotices.Clear();
    }
}
