using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCore;
using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Google.Protobuf;

namespace Pavik.Game.Tests;

public sealed class NetManagerTests : IDisposable, INetSession
{
    private const int ModuleGet = 1004;
    private const int StageUpdate = 1026;

    private readonly GameRun run = new();
    private readonly List<TestSocket> sockets = [];
    private readonly List<string> told = [];
    private readonly Replies replies;
    private bool isReconnectAllowed = true;

    public NetManagerTests() => replies = new Replies(told);

    public long ServerTime { get; set; }

    int INetSession.SelectedLobbyNumber => 1;

    public bool isLoggedIn { get; set; }

    public NetManager? netManager { get; set; }

    public void Dispose() => run.Dispose();

    void INetSession.SendMsgSupportOffline(IMessage request) => told.Add(request.ToString()!);

    void INetSession.OnPing(int milliseconds) => told.Add($"ping {milliseconds}");

    void INetSession.OnReconnecting() => told.Add("reconnect");

    void INetSession.OnOperateOften() => told.Add("too often");

    string INetSession.GetErrorText(int error) => error == 16 ? "Not now" : "Never";

    void INetSession.OnMessageError(ushort protocol, int error, string text) => told.Add($"{protocol} refused: {text}");

    [Theory]
    [InlineData(0, "failed")]
    [InlineData(1, "reconnect", "failed")]
    [InlineData(3, "reconnect", "reconnect", "failed")]
    public void ALostConnectionIsRetriedUpToTheLimit(int limit, params string[] expected)
    {
        using var net = Open(limit);
        for (var i = 0; i < expected.Length; i++)
        {
            sockets[^1].Happen(SocketEvent.Ended("gone"));
            Frames(net, 70);
            Assert.Equal(expected[..(i + 1)], told);
        }

        Frames(net, 300);
        Assert.Equal(expected, told);

        net.connect();
        sockets[^1].Happen(SocketEvent.Opened);
        Frames(net, 1);
        Assert.False(net.connectionManager.IsConnectFailed());
        Assert.Equal(0, net.GetReconnectCount());
    }

    [Fact]
    public void AServerThatDropsConnectionsIsRetriedOncePerSecond()
    {
        using var net = Open(3);
        for (var frame = 0; frame < 600; frame++)
        {
            sockets[^1].Happen(SocketEvent.Opened);
            sockets[^1].Happen(SocketEvent.Ended("dropped"));
            Frames(net, 1);
        }

        Assert.InRange(sockets.Count, 9, 11);
        Assert.DoesNotContain("failed", told);
    }

    [Fact]
    public void NoReconnectHappensIfForbiddenOrAfterDisposal()
    {
        var net = Open(3);
        isReconnectAllowed = false;
        sockets[0].Happen(SocketEvent.Ended("kicked"));
        Frames(net, 100);
        Assert.Equal(["failed"], told);

        isReconnectAllowed = true;
        using var other = Open(3);
        other.Dispose();
        Frames(other, 100);
        Assert.Empty(told);
        Assert.True(sockets[^1].IsClosed);
    }

    [Fact]
    public void HeartbeatsMeasureTheServersResponseTime()
    {
        using var net = Open(0, static connection => connection.SendMessage(new CS_SYS_HEARTBEAT(), PbGateRoute.None));
        Assert.Single(sockets[0].Sent);
        Frames(net, 6);
        Receive(net, 101);
        Assert.Equal(["ping 100"], told);
        Frames(net, 590);
        Assert.Single(sockets[0].Sent);
        Frames(net, 40);
        Assert.Equal(2, sockets[0].Sent.Count);
        Assert.Equal(["ping 100", "ping 460"], told);
    }

    [Fact]
    public void ARequestIsNotRepeatedBeforeItsAnswerOrTimeout()
    {
        using var net = Open(0);
        Assert.True(Send(net));
        ServerTime = 1999;
        Assert.False(Send(net));
        ServerTime = 2000;
        Assert.True(Send(net));

        Receive(net, ModuleGet + 1, error: 16);
        Receive(net, ModuleGet + 1, error: 17);
        Assert.True(Send(net));
        Assert.Equal(["too often", "1005 refused: Not now", "1005 refused: Never"], told);

        // The server's clock is put back an hour.
        ServerTime -= 3_600_000;
        Assert.True(Send(net));

        Assert.True(net.SendMessage(new CS_UPDATE_STAGE(), PbGateRoute.Lobby));
        ServerTime += 500;
        Assert.True(net.IsProtoInCD(StageUpdate));
        Assert.True(net.SendMessage(new CS_UPDATE_STAGE(), PbGateRoute.Lobby));

        net.Close("lost", reconnect: false);
        ServerTime += 2000;
        Assert.False(Send(net));
        Assert.False(net.IsProtoInCD(ModuleGet));
    }

    [Fact]
    public void AFailingHandlerDoesNotStopLaterMessages()
    {
        using var net = Open(0);
        Assert.True(Send(net));
        replies.Fails = true;
        Receive(net, ModuleGet + 1);
        replies.Fails = false;
        Receive(net, 65000);
        Receive(net, ModuleGet + 1);
        Assert.Equal(["modules"], told);
        Assert.Single(run.Errors);
        Assert.True(Send(net));
    }

    [Fact]
    public void FeaturesSendOnlyForAPlayerWhoIsLoggedIn()
    {
        using var net = netManager = Open(0);
        Assert.False(NetHelper.Send(new CS_MODULE_GET()));
        NetHelper.Session = this;
        Assert.False(NetHelper.Send(new CS_MODULE_GET()));
        isLoggedIn = true;
        Assert.True(NetHelper.Send_Claim_Award_Wrapper(new CS_MODULE_GET(), 1, PbGateRoute.Social));
        var packet = PbPacket.Parser.ParseFrom(sockets[0].Sent.Single()[2..]);
        Assert.Equal(32000, packet.Route);
        Assert.Equal(new CS_CLAIM_AWARD_WRAPPER { MsgName = "CS_MODULE_GET", MergeAwardsFlag = 1 }, CS_CLAIM_AWARD_WRAPPER.Parser.ParseFrom(packet.Body));
    }

    private static bool Send(NetManager net) => net.SendMessage(new CS_MODULE_GET(), PbGateRoute.Lobby);

    private NetManager Open(int reconnects, Action<Connection>? heartBeat = null)
    {
        var settings = new Connection.Builder
        {
            name = "direct", host = "wss://gate.example", port = 443, timeoutMilliSeconds = 10000, reconnectCountMax = reconnects,
            heartBeatAction = heartBeat, onConnectFailed = _ => told.Add("failed"), reconnectPredicate = _ => isReconnectAllowed,
            ProtoCD = new() { [StageUpdate] = 500 },
        };
        var net = new NetManager(settings, this, [replies], newSocket: address =>
        {
            sockets.Add(new TestSocket(address));
            return sockets[^1];
        });
        net.connect();
        sockets[^1].Happen(SocketEvent.Opened);
        Frames(net, 1);
        told.Clear();
        return net;
    }

    private void Receive(NetManager net, int id, int error = 0)
    {
        var packet = new PbPacket { Cmd = id, Error = error }.ToByteArray();
        sockets[^1].Happen(SocketEvent.Received([0, (byte)packet.Length, .. packet]));
        net.update(0);
    }

    private void Frames(NetManager net, int count)
    {
        for (var i = 0; i < count; i++)
        {
            run.Frame();
            net.update(Time.UnscaledDelta);
        }
    }

    private sealed class Replies(List<string> told) : INetAction
    {
        public bool Fails { get; set; }

        public override void InitAction()
        {
            actionList[101] = static _ => { };
            actionList[ModuleGet + 1] = _ => told.Add(Fails ? throw new InvalidOperationException("Broken") : "modules");
        }
    }
}
