/*
 * Tests NetManager with fake sockets and a simulated clock: reconnecting, heartbeats, repeated
 * requests and failing handlers. The test class is itself the INetSession, so the manager's
 * callbacks end up in recordedEvents, in the order they happen, next to the entries of the message
 * handlers. CreateConnectedNetManager opens a connection and empties that list. After that a test
 * puts events into a socket, and they take effect when RunFrames or ReceivePacket calls
 * net.update. The wait between equal requests depends on ServerTime, which tests set by hand, not
 * on frames.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCore;
using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Google.Protobuf;

namespace Pavik.Game.Tests;

public sealed class NetManagerTests : IDisposable, INetSession
{
    /// <summary>
    /// An answer comes with the id after its request's, so the tests receive 1005 in answer to
    /// 1004.
    /// </summary>
    private const int ModuleGetMessageId = 1004;
    private const int StageUpdateMessageId = 1026;

    private readonly GameRun game = new();
    private readonly List<TestSocket> sockets = [];
    private readonly List<string> recordedEvents = [];
    private readonly MessageHandlers messageHandlers;
    private bool isReconnectAllowed = true;

    public NetManagerTests() => messageHandlers = new MessageHandlers(recordedEvents);

    public long ServerTime { get; set; }

    int INetSession.SelectedLobbyNumber => 1;

    public bool isLoggedIn { get; set; }

    public NetManager? netManager { get; set; }

    public void Dispose() => game.Dispose();

    void INetSession.SendMsgSupportOffline(IMessage request) => recordedEvents.Add(request.ToString()!);

    void INetSession.OnPing(int milliseconds) => recordedEvents.Add($"ping {milliseconds}");

    void INetSession.OnReconnecting() => recordedEvents.Add("reconnect");

    void INetSession.OnOperateOften() => recordedEvents.Add("too often");

    string INetSession.GetErrorText(int error) => error == 16 ? "Not now" : "Never";

    void INetSession.OnMessageError(ushort protocol, int error, string text) => recordedEvents.Add($"{protocol} refused: {text}");

    [Theory]
    [InlineData(0, "failed")]
    [InlineData(1, "reconnect", "failed")]
    [InlineData(3, "reconnect", "reconnect", "failed")]
    public void ALostConnectionIsRetriedUpToTheLimit(int limit, params string[] expected)
    {
        using var net = CreateConnectedNetManager(limit);
        for (var i = 0; i < expected.Length; i++)
        {
            // Seventy frames are more than a second, long enough for the next socket to be
            // created, so sockets[^1] is a new one in the next round. A loss must add exactly one
            // entry: with limit 1, first "reconnect", then "failed".
            sockets[^1].AddEvent(SocketEvent.CreateEnded("gone"));
            RunFrames(net, 70);
            Assert.Equal(expected[..(i + 1)], recordedEvents);
        }

        RunFrames(net, 300);
        Assert.Equal(expected, recordedEvents);

        // Connecting by hand works even after the final failure, and a connection that opens sets
        // the reconnect count back to 0.
        net.connect();
        sockets[^1].AddEvent(SocketEvent.Opened);
        RunFrames(net, 1);
        Assert.False(net.connectionManager.IsConnectFailed());
        Assert.Equal(0, net.GetReconnectCount());
    }

    [Fact]
    public void AServerThatDropsConnectionsIsRetriedOncePerSecond()
    {
        using var net = CreateConnectedNetManager(3);
        // 600 frames are ten seconds, so one attempt per second gives about ten sockets, the first
        // included. That is far above the limit of 3, yet nothing fails, because the connections
        // open before they drop, which clears the count.
        for (var frame = 0; frame < 600; frame++)
        {
            sockets[^1].AddEvent(SocketEvent.Opened);
            sockets[^1].AddEvent(SocketEvent.CreateEnded("dropped"));
            RunFrames(net, 1);
        }

        Assert.InRange(sockets.Count, 9, 11);
        Assert.DoesNotContain("failed", recordedEvents);
    }

    [Fact]
    public void NoReconnectHappensIfForbiddenOrAfterDisposal()
    {
        var net = CreateConnectedNetManager(3);
        isReconnectAllowed = false;
        sockets[0].AddEvent(SocketEvent.CreateEnded("kicked"));
        RunFrames(net, 100);
        Assert.Equal(["failed"], recordedEvents);

        isReconnectAllowed = true;
        using var other = CreateConnectedNetManager(3);
        other.Dispose();
        RunFrames(other, 100);
        Assert.Empty(recordedEvents);
        Assert.True(sockets[^1].IsClosed);
    }

    [Fact]
    public void HeartbeatsMeasureTheServersResponseTime()
    {
        using var net = CreateConnectedNetManager(0, static connection => connection.SendMessage(new CS_SYS_HEARTBEAT(), PbGateRoute.None));
        // The first heartbeat went out while the connection was opened. Six frames later, at 60 a
        // second, its answer gives a ping of 100.
        Assert.Single(sockets[0].SentMessages);
        RunFrames(net, 6);
        ReceivePacket(net, 101);
        Assert.Equal(["ping 100"], recordedEvents);
        // 596 frames after the first heartbeat the next is not yet due; at 636 it has gone out. It
        // gets no answer, yet a ping of 460 is reported.
        RunFrames(net, 590);
        Assert.Single(sockets[0].SentMessages);
        RunFrames(net, 40);
        Assert.Equal(2, sockets[0].SentMessages.Count);
        Assert.Equal(["ping 100", "ping 460"], recordedEvents);
    }

    [Fact]
    public void ARequestIsNotRepeatedBeforeItsAnswerOrTimeout()
    {
        using var net = CreateConnectedNetManager(0);
        Assert.True(SendModuleRequest(net));
        // The first request went out at 0, so its wait lasts until 2000: at 1999 a repetition is
        // refused and reported as "too often", at 2000 it is accepted.
        ServerTime = 1999;
        Assert.False(SendModuleRequest(net));
        ServerTime = 2000;
        Assert.True(SendModuleRequest(net));

        // Answers with an error also end the wait, so the next request is accepted though the time
        // is still 2000.
        ReceivePacket(net, ModuleGetMessageId + 1, error: 16);
        ReceivePacket(net, ModuleGetMessageId + 1, error: 17);
        Assert.True(SendModuleRequest(net));
        Assert.Equal(["too often", "1005 refused: Not now", "1005 refused: Never"], recordedEvents);

        // The server's clock is put back an hour.
        ServerTime -= 3_600_000;
        // Counted from the last request, the elapsed time is now negative; simply compared with
        // 2000, it would block the request for an hour.
        Assert.True(SendModuleRequest(net));

        Assert.True(net.SendMessage(new CS_UPDATE_STAGE(), PbGateRoute.Lobby));
        // ProtoCD gives this message a wait of 500 instead of 2000, so it may be sent again now,
        // although IsProtoInCD still returns true.
        ServerTime += 500;
        Assert.True(net.IsProtoInCD(StageUpdateMessageId));
        Assert.True(net.SendMessage(new CS_UPDATE_STAGE(), PbGateRoute.Lobby));

        net.Close("lost", reconnect: false);
        // Enough time has passed for a new request, so the refusal comes from the closed
        // connection and not from the wait.
        ServerTime += 2000;
        Assert.False(SendModuleRequest(net));
        Assert.False(net.IsProtoInCD(ModuleGetMessageId));
    }

    [Fact]
    public void AFailingHandlerDoesNotStopLaterMessages()
    {
        using var net = CreateConnectedNetManager(0);
        Assert.True(SendModuleRequest(net));
        messageHandlers.ShouldThrow = true;
        ReceivePacket(net, ModuleGetMessageId + 1);
        messageHandlers.ShouldThrow = false;
        // No handler is registered for 65000. Such a message is passed over without an error, so
        // the single error stays that of the throwing handler.
        ReceivePacket(net, 65000);
        ReceivePacket(net, ModuleGetMessageId + 1);
        Assert.Equal(["modules"], recordedEvents);
        Assert.Single(game.Errors);
        Assert.True(SendModuleRequest(net));
    }

    [Fact]
    public void FeaturesSendOnlyForAPlayerWhoIsLoggedIn()
    {
        using var net = netManager = CreateConnectedNetManager(0);
        Assert.False(NetHelper.Send(new CS_MODULE_GET()));
        NetHelper.Session = this;
        Assert.False(NetHelper.Send(new CS_MODULE_GET()));
        isLoggedIn = true;
        Assert.True(NetHelper.Send_Claim_Award_Wrapper(new CS_MODULE_GET(), 1, PbGateRoute.Social));
        var packet = PbPacket.Parser.ParseFrom(sockets[0].SentMessages.Single()[2..]);
        Assert.Equal(32000, packet.Route);
        Assert.Equal(new CS_CLAIM_AWARD_WRAPPER { MsgName = "CS_MODULE_GET", MergeAwardsFlag = 1 }, CS_CLAIM_AWARD_WRAPPER.Parser.ParseFrom(packet.Body));
    }

    private static bool SendModuleRequest(NetManager net) => net.SendMessage(new CS_MODULE_GET(), PbGateRoute.Lobby);

    private NetManager CreateConnectedNetManager(int reconnects, Action<Connection>? heartBeat = null)
    {
        var settings = new Connection.Builder
        {
            name = "direct", host = "wss://gate.example", port = 443, timeoutMilliSeconds = 10000, reconnectCountMax = reconnects,
            heartBeatAction = heartBeat, onConnectFailed = _ => recordedEvents.Add("failed"), reconnectPredicate = _ => isReconnectAllowed,
            ProtoCD = new() { [StageUpdateMessageId] = 500 },
        };
        var net = new NetManager(settings, this, [messageHandlers], newSocket: address =>
        {
            sockets.Add(new TestSocket(address));
            return sockets[^1];
        });
        net.connect();
        sockets[^1].AddEvent(SocketEvent.Opened);
        RunFrames(net, 1);
        recordedEvents.Clear();
        return net;
    }

    private void ReceivePacket(NetManager net, int id, int error = 0)
    {
        var packet = new PbPacket { Cmd = id, Error = error }.ToByteArray();
        // The high byte of the two-byte length is fixed at 0, so a packet must stay below 256
        // bytes. Updating with 0 delivers it without letting time pass, which keeps the measured
        // ping at 100.
        sockets[^1].AddEvent(SocketEvent.CreateReceived([0, (byte)packet.Length, .. packet]));
        net.update(0);
    }

    private void RunFrames(NetManager net, int count)
    {
        for (var i = 0; i < count; i++)
        {
            game.RunFrames();
            net.update(Time.UnscaledDelta);
        }
    }

    private sealed class MessageHandlers(List<string> told) : INetAction
    {
        public bool ShouldThrow { get; set; }

        public override void InitAction()
        {
            actionList[101] = static _ => { };
            // ShouldThrow is read when a message arrives, so it can be switched after the manager
            // has taken the handlers.
            actionList[ModuleGetMessageId + 1] = _ => told.Add(ShouldThrow ? throw new InvalidOperationException("Broken") : "modules");
        }
    }
}
