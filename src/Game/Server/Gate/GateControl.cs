using CommonGameModule;
using CommonGameModule.PbMsgCode;
using CommonGameModule.User;
using Ferrox.Login;
using SessionEvent = CommonGameModule.User.GlobalEventType;

namespace Proj_pavik;

/// <summary>The connection to the services of the game server, through the server's gate. It is opened when the player is logged in and at home.</summary>
public sealed class GateControl : RichControlBase<GateControl>
{
    private const float LoginRetrySeconds = 30;

    private readonly ServiceGate gate;
    private InitDirectData? directData;
    private float? secondsUntilLogin;
    private float networkWaitSecondsLeft;

    public GateControl() => gate = new ServiceGate(TryLoginGate);

    /// <summary>Whether the gate is connected, or is being connected again after a loss.</summary>
    public bool IsConnectOver => gate.IsConnected;

    /// <summary>Whether all services have answered. Only then does it matter if the connection to one of them is lost.</summary>
    public bool IsNeedCheckConnect => gate.IsFullyConnected;

    private static bool IsInBattle => GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish);

    // The server's services accept the player only with a valid token from the login.
    private static bool HasToken => !ILoginProcedure.IsLoginInvalid && !string.IsNullOrEmpty(LoginControl.I.useInfo.Token);

    public override void InitAfterLogin()
    {
        if (!CustomInit)
        {
            CustomInit = true;
            gate.StartListening();
            CommonMsgDispatcher.AddEventListener(SessionEvent.CommonGameModule_DirectConnected, OnConnected);
            CommonMsgDispatcher.AddEventListener(SessionEvent.CommonGameModule_DirectReconnectTip, OnReconnectGivenUp);
            MsgDispatcher.AddEventListener(MyGlobalEventType.CheckNetConnection, OnCheckNetConnection);
        }

        gate.Reset(isStarted: false);
        secondsUntilLogin = null;
        networkWaitSecondsLeft = 0;
    }

    public override void Updata(float elapsed, float realElapsed)
    {
        if (networkWaitSecondsLeft > 0)
        {
            networkWaitSecondsLeft = CheckNetConnection() ? 0 : networkWaitSecondsLeft - elapsed;
            return;
        }

        // The login may still fail or lead to another account, so the gate waits until it has ended.
        if (LoginControl.I.IsLogining)
            return;
        secondsUntilLogin -= elapsed;
        if (secondsUntilLogin <= 0)
            ReInitDirectLogin();
        gate.Update(elapsed, HasToken);
    }

    /// <summary>Ends the session, because another account plays from now on and must not get messages for the previous one.</summary>
    public override void StopControl() => UserControl.I.Dispose();

    public override void OnDispose()
    {
        gate.StopListening();
        CommonMsgDispatcher.RemoveEventListener(SessionEvent.CommonGameModule_DirectConnected, OnConnected);
        CommonMsgDispatcher.RemoveEventListener(SessionEvent.CommonGameModule_DirectReconnectTip, OnReconnectGivenUp);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.CheckNetConnection, OnCheckNetConnection);
        base.OnDispose();
    }

    /// <param name="address">The address of the gate with its scheme, such as "ws://"; if it is empty, there is no gate, and nothing is connected.</param>
    /// <param name="replyHandler">The class that answers the game's own messages.</param>
    /// <param name="messageIds">The class that contains the ids of the game's own messages.</param>
    public void StartLoginGate(string address, int port, Type replyHandler, Type messageIds)
    {
        if (gate.IsConnectionRequested || address.Length == 0)
            return;
        directData = new InitDirectData
        {
            ip = address,
            port = port,
            logicNetAction = replyHandler,
            logicProType = messageIds,
            onHeartBeat = PvpMatchControl.I.RoomNetHeartBeatReq,
        };
        gate.Reset(isStarted: true);
    }

    /// <inheritdoc cref="ServiceGate.AddServerConnectAction"/>
    public void AddServerConnectAction(PbGateRoute route, Action login) => gate.AddServerConnectAction(route, login);

    public bool IsServerConnected(PbGateRoute route) => gate.IsServerConnected(route);

    /// <summary>Ends the session and starts a new one.</summary>
    public void ReInitDirectLogin()
    {
        UserControl.I.Dispose();
        secondsUntilLogin = null;
        gate.Reset(isStarted: true);
    }

    /// <summary>Returns whether there is a network. Always true during a battle, without asking the device.</summary>
    public bool CheckNetConnection() => IsInBattle || SDKToolManager.Instance.GetNetworkingStateStatic() == 1;

    private void TryLoginGate()
    {
        if (directData is null)
            CLog.Error("请先调用StartLoginGate进行初始化");
        else if (HasToken)
            UserControl.I.InitDirect(directData);
    }

    private void OnConnected(object?[]? args) => secondsUntilLogin = null;

    private void OnReconnectGivenUp(object?[]? args) => secondsUntilLogin = LoginRetrySeconds;

    // The gate pauses until the device reports a network, but no longer than WeakNetWaitTime, because the device may be wrong.
    private void OnCheckNetConnection(object?[]? args) => networkWaitSecondsLeft = IsInBattle ? 0 : ConfigMgr.Instance.constSettingConfig.WeakNetWaitTime;
}
