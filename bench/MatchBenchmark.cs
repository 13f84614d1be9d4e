/*
 * Feeds encoded match packets through the game's own network layer and times how long they take to
 * reach the game's handlers. Preparation sets the battle state, encodes all packets once, and
 * connects a `NetManager` to a fake socket that only hands out queued events. Each timed call
 * queues the packets again and runs one network update, which must deliver all of them. The
 * counter wraps the game's own handler, so the count and the real handling go through the same
 * path.
 */
using CommonGameModule.PbCore;
using Ferrox.Net;
using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Pavik.Bench;

/// <summary>Measures how the game receives the events of a match against another player, from the bytes of the socket to its own handlers.</summary>
internal static class MatchBenchmark
{
    /// <summary>
    /// Counts packets, not single events: each packet carries one event for each of two players, so
    /// a call delivers 400 events.
    /// </summary>
    private const int EventCount = 200;
    private const int EventMessageId = 2442;

    // Most of the events are scores, as in a real match.
    private static readonly (int Id, string Data)[] SampleEvents =
    [
        (1, """{"curScore":1250300,"curHpPer":0.7250000238418579,"isDie":false}"""),
        (1, """{"curScore":1250900,"curHpPer":0.7125000357627869,"isDie":false}"""),
        (1, """{"curScore":1251700,"curHpPer":0.6875000238418579,"isDie":false}"""),
        (2, """{"fireLv":3}"""),
        (3, """{"waveIndex":12}"""),
        (5, ""),
        (7, """{"value":4}"""),
    ];

    public static Action Prepare()
    {
        _ = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        Proj_pavik.PvpMatchControl.I.BattleState = Proj_pavik.PvpMatchControl.PvpBattleState.Gameing;
        // Runs the game as players have it, because for developers it also writes every message into the log.
        AppSetting.IsVersionPackage = true;
        // Encoded before the timing starts, so that building the messages doesn't count as
        // receiving them.
        var frames = Enumerable.Range(0, EventCount).Select(EncodeEventPacket).ToArray();
        var socket = new FakeSocket();
        var matches = new EventCounter();
        var net = new NetManager(new Connection.Builder(), new StubSession(), [matches], new Proj_pavik.ProtocolType(), _ => socket);
        net.connect();
        // Queued ahead of the packets, so the first timed update sees the opening before any data.
        socket.PendingEvents.Enqueue(SocketEvent.Opened);
        return () =>
        {
            foreach (var frame in frames)
                socket.PendingEvents.Enqueue(SocketEvent.CreateReceived(frame));
            // Reset in each call, because the same counter serves all calls and the check below
            // expects the packets of one update alone.
            matches.ReceivedEventCount = 0;
            net.update(0);
            if (matches.ReceivedEventCount != EventCount)
                throw new InvalidOperationException($"Only {matches.ReceivedEventCount} of {EventCount} events reached their listener.");
        };
    }

    private static byte[] EncodeEventPacket(int number)
    {
        var notice = new SC_ROOM_PLAYER_CLIENT_EVENT_NTF { Mode = 1, EventPacketDatas = { CreateEvent(1, number), CreateEvent(2, number * 3 + 1) } };
        var packet = new PbPacket { Cmd = EventMessageId, Body = notice.ToByteString() }.ToByteArray();
        // The length goes first as two bytes, high byte first, and doesn't count itself: 300 bytes
        // of packet give 1 and 44. A packet above 65,535 bytes would lose the upper part of its
        // length.
        return [(byte)(packet.Length >> 8), (byte)packet.Length, .. packet];
    }

    private static PlayerClientEventPacketData CreateEvent(int player, int number)
    {
        // The remainder walks through the samples in a circle. For packet 4, player 1 gets sample
        // 4, and player 2, with 4 * 3 + 1 = 13, gets sample 6.
        var (id, data) = SampleEvents[number % SampleEvents.Length];
        return new PlayerClientEventPacketData { EntitiyId = player, EventDatas = { new PlayerClientEventData { Id = id, Data = data } } };
    }

    private sealed class EventCounter : INetAction
    {
        public int ReceivedEventCount { get; set; }

        public override void InitAction()
        {
            var game = new Proj_pavik.NetAction();
            game.InitAction();
            actionList[EventMessageId] = message =>
            {
                // The game's handler runs first, so a message whose handler throws is not counted.
                game.actionList[EventMessageId](message);
                ReceivedEventCount++;
            };
        }
    }

    private sealed class FakeSocket : INetSocket
    {
        public Queue<SocketEvent> PendingEvents { get; } = [];

        public bool TryDequeueEvent(out SocketEvent happened) => PendingEvents.TryDequeue(out happened);

        public void Send(byte[] data) { }

        public void Dispose() { }
    }
}
