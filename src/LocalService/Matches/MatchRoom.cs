using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Matches;

/// <summary>A match between two players, or between a player and a robot.</summary>
internal sealed class MatchRoom(long id, DateTimeOffset begin, IReadOnlyList<MatchPlayer> players)
{
    private static readonly TimeSpan StartTimeout = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan MaxMatchDuration = TimeSpan.FromMinutes(15);

    // The data of all players is kept, because a player who enters late is also told about an opponent who has already left.
    private readonly string[] playerData = [.. players.Select(static player => player.Search!.PlayerData)];
    private readonly List<MatchPlayer> remainingPlayers = [.. players];

    public long Id { get; } = id;

    /// <summary>The players who have not left the match, even if they have not entered it yet.</summary>
    public IReadOnlyList<MatchPlayer> RemainingPlayers => remainingPlayers;

    /// <summary>Whether all players have entered, so that the battle can begin.</summary>
    public bool HasStarted { get; set; }

    /// <summary>Whether a player has sent invalid data. This is only logged once for each match.</summary>
    public bool HasLoggedInvalidData { get; set; }

    public bool HaveAllEntered
        => remainingPlayers.Count == players.Count && remainingPlayers.TrueForAll(static player => player.State == PLayerStateEnum.InRoom);

    public void RemovePlayer(MatchPlayer player) => remainingPlayers.Remove(player);

    /// <summary>Whether the match has to be closed, because the battle did not begin in time or should have ended long ago.</summary>
    public bool HasTimedOut(DateTimeOffset now) => now - begin >= (HasStarted ? MaxMatchDuration : StartTimeout);

    /// <returns>The number of the player in this match, from 1. Both players fight the enemy waves of the one with the higher number.</returns>
    public int GetPlayerNumber(MatchPlayer player) => players.Index().First(entry => entry.Item == player).Index + 1;

    public void FillEnterReply(SC_MATCH_ROOM_ENTER reply, MatchPlayer player)
    {
        reply.EntityId = GetPlayerNumber(player);
        reply.RobotNum = players.Count == 1 ? 1 : 0;
        foreach (var (index, data) in playerData.Index())
            reply.PlayerInfoMap[index + 1] = data;
    }
}
