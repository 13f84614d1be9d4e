/*
 * Plays the loss of a lobby connection from the first login to the relogin that delivers the
 * messages sent in between. InterceptAnswer stands between the game and the local service: it adds
 * a lobby address to the account login, answers the lobby login packets itself and breaks the
 * connection on other packets while isConnectionCut is set. It also notes the packet ids in
 * requests, from which the test reads the order of the relogin. The game's own login has to finish
 * before the gate is started.
 */
using System.Collections.Concurrent;
using System.Text;
using CommonGameModule;
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCore;
using CommonGameModule.User;
using Google.Protobuf;
using Pavik.LocalService;
using Pavik.LocalService.Tests;

namespace Pavik.Game.Tests;

public sealed class LobbyTests
{
    // Concurrent, because the service adds requests while the test reads them.
    private readonly ConcurrentQueue<string> requests = [];
    /// <summary>
    /// Switches the cut on and off from the test while the service is answering. It takes effect at
    /// the next packet other than 1000 or 1002.
    /// </summary>
    private bool isConnectionCut;
    /// <summary>
    /// Known once the service runs, and needed by the first login answer, so it is set before the
    /// player is created.
    /// </summary>
    private int socketPort;

    [Fact]
    public async Task AfterAReconnectTheLobbyReceivesAllWaitingMessages()
    {
        await using var service = await TestService.Start(settings => settings with
        {
            InterceptAnswer = (request, answer) => ValueTask.FromResult<Answer?>(InterceptAnswer(request, answer)),
        });
        socketPort = service.Server.SocketAddress.Port;
        using var player = new PlayerRun(server: service);
        // Waits for the game's own session, which needs no lobby.
        SessionTests.RunUntil(player, static () => UserControl.I.isLoggedIn);
        var events = new List<string>();
        foreach (var key in new[] { "User_Lobby_loginSuccess", "ReloginRequestRelation" })
            CommonMsgDispatcher.AddEventListener("CommonGameModule_" + key, _ => events.Add(key));

        var gate = GateControl.I;
        gate.OnInit();
        // The heartbeat of one second keeps packets coming. Without one, the cut would have no
        // packet to act on and the game would not notice it.
        gate.StartLoginGate<Logic>(new InitData
        {
            url = service.Server.HttpAddress.ToString(), IsDefaultTouristLogin = true, heartBeatIntervalSecond = 1,
            logicNetAction = typeof(Proj_pavik.NetAction), logicProType = typeof(Proj_pavik.ProtocolType),
        });
        UpdateManager.AddHandle(() => gate.Updata(Time.Delta, Time.UnscaledDelta));
        SessionTests.RunUntil(player, () => events.Count == 1);
        Assert.True(gate.IsGateConnected);
        isConnectionCut = true;
        SessionTests.RunUntil(player, static () => !UserControl.I.isLoggedIn);
        UserControl.I.UpLoadSncData(5, "first");
        UserControl.I.SendMsgSupportOffline(new CS_UPDATE_NICK { Nick = "Ann" });
        // Drops the ids of the first login, including its 1000, so that the list checked below
        // covers the reconnect alone.
        requests.Clear();
        isConnectionCut = false;
        SessionTests.RunUntil(player, () => requests.Contains("1020"));
        Assert.Equal(["User_Lobby_loginSuccess", "ReloginRequestRelation"], events);
        // The relogin 1002 must come before the waiting messages 1024 and 1020. A 1000 here would
        // mean a fresh login instead of a relogin. Heartbeats and other packets are filtered out.
        Assert.Equal(["1002", "1024", "1020"], requests.Where(static id => id is "1000" or "1002" or "1024" or "1020"));
        Assert.Empty(player.Game.Errors);
    }

    private Answer? InterceptAnswer(string request, Answer answer)
    {
        if (request == "/auth/login")
        {
            var account = Encoding.UTF8.GetString(answer.ByteChunks[0]);
            return new Answer(Encoding.UTF8.GetBytes(account.Replace("\"uid\"", $"\"lobbyHost\":\"ws://127.0.0.1:{socketPort}\",\"uid\"")));
        }

        // HTTP requests are named by their path, packets by their id, so the slash tells them
        // apart.
        if (request.StartsWith('/'))
            return answer;
        requests.Enqueue(request);
        return request switch
        {
            "1000" => CreatePacketAnswer(1001, new SC_LOBBY_LOGIN { Token = "known", ServerTime = 1 }),
            "1002" => CreatePacketAnswer(1003, new SC_LOBBY_RELOGIN { Token = "known" }),
            _ => answer with { AbortsConnection = isConnectionCut },
        };
    }

    private static Answer CreatePacketAnswer(int id, IMessage reply)
    {
        var packet = new PbPacket { Cmd = id, Body = reply.ToByteString() }.ToByteArray();
        // Two length bytes, high byte first, precede the packet; 20 bytes of packet start with 0,
        // 20. The high byte is fixed at 0, so a reply may have at most 255 bytes.
        return new Answer([0, (byte)packet.Length, .. packet]);
    }

    /// <summary>
    /// Fills the type that StartLoginGate asks for. Its callbacks do nothing, because the test
    /// watches events and packets instead.
    /// </summary>
    private sealed class Logic : UserLogicBase
    {
        public override void LoginLobbySuccess() { }

        public override void BindConfirmTips() { }

        public override void LoginFail() { }

        public override void ErrorCode(int code) { }

        // The test ignores this event, because on a busy machine the answer to a heartbeat may come only after the next heartbeat is due.
        public override void OperateOften() { }

        public override void MsgErrorTip(int code, string text) { }

        public override void VersionLow(Action openStore) { }

        public override void UnableToConnect(int code, Action quit) { }

        public override void KickOut(int reason, string text, Action confirm) { }

        public override void ReConnectTip() { }

        public override void PingUpdate(int milliseconds) { }

        public override void LoginProgressUpdate(float percent) { }
    }
}
