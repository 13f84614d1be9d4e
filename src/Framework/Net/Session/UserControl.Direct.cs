using CommonGameModule.Login;
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Proj_pavik.PbClientMsg;

namespace CommonGameModule.User;

/// <content>The session of a game without a lobby. The player logs in to each of the server's services separately.</content>
public sealed partial class UserControl
{
    private const int GateRouteId = 10000;
    private const string ConnectedToken = "success";

    private Action? onHeartBeat;

    /// <summary>Begins to connect, and closes an earlier connection.</summary>
    public void InitDirect(InitDirectData data)
    {
        ReadMessageTables();
        PrepareSession();
        onHeartBeat = data.onHeartBeat;
        SetLoginProgress(User_LoginProgress.E_Lobby_Connect);
        Connect(new Connection.Builder
        {
            name = "direct",
            host = data.ip,
            port = data.port,
            heartBeatIntervalSecond = 10,
            reconnectCountMax = 3,
            timeoutMilliSeconds = 10000,
            // No cooldown for messages of a match: a game may send several in one frame, and the opponent must get all of them.
            noProtoCD = [ProtocolTables.MatchTable.GetProtocolByType(typeof(CS_MATCH_ROOM_CLIENT_NTF))],
            heartBeatAction = SendDirectHeartbeat,
            onConnectSuccess = OnDirectConnected,
            onConnectFailed = OnDirectConnectFailed,
            reconnectPredicate = MarkLoggedOutAndCheckReconnect,
        }, data.logicNetAction, data.logicProType);
    }

    private void SendDirectHeartbeat(Connection connection)
    {
        connection.SendMessage(new CS_SYS_HEARTBEAT(), PbGateRoute.None);
        onHeartBeat?.Invoke();
    }

    private void OnDirectConnected(Connection connection)
    {
        isLoggedIn = true;
        connection.SendInt(GateRouteId);
        CommonMsgDispatcher.SendMessage(GlobalEventType.CommonGameModule_DirectConnected);
        if (token.Length > 0)
            CLog.Log("静默重连成功");
        token = ConnectedToken;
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
