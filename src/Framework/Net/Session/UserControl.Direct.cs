using CommonGameModule.Login;
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Proj_pavik.PbClientMsg;

namespace CommonGameModule.User;

/// <content>A session that needs no lobby: the services behind the gate know the player by his login.</content>
public sealed partial class UserControl
{
    private const int GateRoute = 10000;
    private const string WasConnected = "success";

    private Action? beat;

    /// <summary>Begins to connect; a line that there was is given up.</summary>
    public void InitDirect(InitDirectData data)
    {
        ReadTexts();
        PrepareSession();
        beat = data.beat;
        SetLoginProgress(User_LoginProgress.E_Lobby_Connect);
        Connect(new Connection.Builder
        {
            name = "direct",
            host = data.ip,
            port = data.port,
            heartBeatIntervalSecond = 10,
            reconnectCountMax = 3,
            timeoutMilliSeconds = 10000,
            // In a match much can happen within one frame, and the opponent must hear all of it.
            noProtoCD = [ProtocolTables.Match.GetProtocolByType(typeof(CS_MATCH_ROOM_CLIENT_NTF))],
            heartBeatAction = SendDirectHeartbeat,
            onConnectSuccess = OnDirectConnected,
            onConnectFailed = OnDirectConnectFailed,
            reconnectPredicate = CanReconnect,
        }, data.logicNetAction, data.logicProType);
    }

    private void SendDirectHeartbeat(Connection connection)
    {
        connection.SendMessage(new CS_SYS_HEARTBEAT(), PbGateRoute.None);
        beat?.Invoke();
    }

    private void OnDirectConnected(Connection connection)
    {
        isLoggedIn = true;
        connection.SendInt(GateRoute);
        CommonMsgDispatcher.SendMessage(GlobalEventType.CommonGameModule_DirectConnected);
        if (token.Length > 0)
            CLog.Log("静默重连成功");
        token = WasConnected;
    }

    private void OnDirectConnectFailed(Connection connection)
    {
        isLoggedIn = false;
        if (kickOutReason is not null)
            return;
        CLog.Log("lobby, onConnectFailed");
        CommonMsgDispatcher.SendMessage(GlobalEventType.CommonGameModule_DirectReconnectTip);
    }
}
