using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Pavik.Bench;

/// <summary>Measures how long the server takes to pass on a message in a match. The players look for messages once a frame, as games do.</summary>
internal static class RelayBenchmark
{
    private const int FrameMilliseconds = 16;
    private const int MaxPolls = 1000;

    // The events are sent in several matches in turn, because the server passes on at most twenty events a second from each player.
    private const int MatchCount = 4;

    // How many events are sent before the server's memory is checked: three a second for 200 seconds, which is longer than a match lasts.
    private const int WarmUpEventCount = 600;

    private static MatchClient[][] matches = [];
    private static int sentEventCount;

    public static Action Prepare()
    {
        _ = new Runtime(new RuntimeOptions());
        AppSetting.IsVersionPackage = true;
        if (matches.Length == 0)
            StartMatchesAndCheckMemory();
        // Each player sends a message first, because after half a minute without any, the server takes a player for gone.
        foreach (var game in matches.SelectMany(static games => games))
            game.SendAndAwaitAnswer(new CS_MATCH_ROOM_HEART_BEAT());
        return RelayNextEvent;
    }

    /// <summary>Begins the matches, sends more events than a whole match has, and then checks that the server takes no more memory than allowed.</summary>
    private static void StartMatchesAndCheckMemory()
    {
        var service = new ServiceProcess();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => service.Dispose();
        var games = Enumerable.Range(0, 2 * MatchCount).Select(number => new MatchClient(service, $"player{number}")).ToArray();
        foreach (var game in games)
            game.SendAndAwaitAnswer(new CS_MATCH_APPLY { Mode = 1, RoomSize = 2, RobotNum = 1, TimeMaxWait = 10_000, PlayerData = "{}" });
        var rooms = Array.ConvertAll(games, static game => game.AwaitMessage<SC_MATCH_PLAYER_STATE_CHANGE_NTF>().RoomId);
        foreach (var (game, room) in games.Zip(rooms))
            game.SendAndAwaitAnswer(new CS_MATCH_ROOM_ENTER { RoomId = room });
        matches = [.. games.Zip(rooms).GroupBy(static entry => entry.Second, static entry => entry.First).Select(static room => room.ToArray())];
        for (var i = 0; i < WarmUpEventCount; i++)
            RelayNextEvent();
        service.CheckMemoryLimit();
    }

    private static void RelayNextEvent() => RelayEvent(matches[sentEventCount++ % MatchCount]);

    private static void RelayEvent(MatchClient[] games)
    {
        var score = new PlayerClientEventData { Id = 1, Data = """{"curScore":1250300,"curHpPer":72.5,"isDie":false}""" };
        games[0].Send(new CS_MATCH_ROOM_CLIENT_NTF { Events = { score } });
        games[1].AwaitMessage<SC_ROOM_PLAYER_CLIENT_EVENT_NTF>(FrameMilliseconds);
    }

    private sealed class MatchClient : INetAction
    {
        private readonly List<IMessage> receivedMessages = [];
        private readonly NetManager net;

        public MatchClient(ServiceProcess service, string name)
        {
            var settings = new Connection.Builder
            {
                host = $"ws://{service.SocketAddress.Host}", port = service.SocketAddress.Port, timeoutMilliSeconds = 5000, DefaultProtoCD = 0,
                onConnectSuccess = static connection => connection.SendInt(0),
            };
            net = new NetManager(settings, new StubSession(), [this], ProtocolTables.MatchTable);
            net.connect();
            for (var i = 0; i < MaxPolls && !net.IsConnected(); i++)
                PollMessages(pause: 1);
            var login = service.LogIn(name);
            SendAndAwaitAnswer(new CS_MATCH_PLAYER_LOGIN { Token = login.GetProperty("token").GetString(), Uid = login.GetProperty("uid").GetInt64() });
        }

        public override void InitAction() => RegisterHandler(ProtocolTables.MatchTable, message => receivedMessages.Add(message.GetData<IMessage>()));

        public void Send(IMessage request)
        {
            if (!net.SendMessage(request, PbGateRoute.Match))
                throw new InvalidOperationException($"{request.Descriptor.Name} could not be sent.");
        }

        /// <summary>Sends the request, and waits for any answer.</summary>
        public void SendAndAwaitAnswer(IMessage request)
        {
            receivedMessages.Clear();
            Send(request);
            AwaitMessage<IMessage>(pause: 1);
        }

        public T AwaitMessage<T>(int pause = 10) where T : IMessage
        {
            for (var i = 0; i < MaxPolls; i++)
            {
                PollMessages(pause);
                if (receivedMessages.OfType<T>().FirstOrDefault() is not { } found)
                    continue;
                receivedMessages.Clear();
                return found;
            }

            throw new InvalidOperationException($"The server did not send a {typeof(T).Name} in time.");
        }

        private void PollMessages(int pause)
        {
            Thread.Sleep(pause);
            net.update(pause / 1000f);
        }
    }
}
