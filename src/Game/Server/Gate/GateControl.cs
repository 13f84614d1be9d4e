using CommonGameModule;
using CommonGameModule.PbMsgCode;
using CommonGameModule.User;
using Ferrox.Login;
using SessionEvent = CommonGameModule.User.GlobalEventType;

namespace Proj_pavik;

/// <summary>The game's way to the services of its server, open once the player is logged in and at home.</summary>
public sealed class GateControl : RichControlBase<GateControl>
{
    private const float RestBeforeNewLogin = 30;

    private readonly ServiceGate gate;
    private InitDirectData? directData;
    private float? untilNewLogin;
    private float untilNetworkIsGone;

    public GateControl() => gate = new ServiceGate(TryLoginGate);

    /// <summary>The line is open, or was and is being taken up again.</summary>
    public bool IsConnectOver => gate.IsConnected;

    /// <summary>All services have answered, so one that is lost would be missed.</summary>
    public bool IsNeedCheckConnect => gate.IsComplete;

    private static bool IsInBattle => GlobalConstData.BwtweenBattleStatus(BattleEnum.ReadyBattle, BattleEnum.GameFinish);

    // Without one that is accepted no service would know the player.
    private static bool HasToken => !ILoginProcedure.IsLoginInvalid && !string.IsNullOrEmpty(LoginControl.I.useInfo.Token);

    public override void InitAfterLogin()
    {
        if (!CustomInit)
        {
            CustomInit = true;
            gate.Listen();
            CommonMsgDispatcher.AddEventListener(SessionEvent.CommonGameModule_DirectConnected, OnConnected);
            CommonMsgDispatcher.AddEventListener(SessionEvent.CommonGameModule_DirectReconnectTip, OnLineGivenUp);
            MsgDispatcher.AddEventListener(MyGlobalEventType.CheckNetConnection, OnCheckNetConnection);
        }

        gate.Reset(isStarted: false);
        untilNewLogin = null;
        untilNetworkIsGone = 0;
    }

    public override void Updata(float elapsed, float realElapsed)
    {
        if (untilNetworkIsGone > 0)
        {
            untilNetworkIsGone = CheckNetConnection() ? 0 : untilNetworkIsGone - elapsed;
            return;
        }

        // It may yet fail, and the services must not take the player for somebody else.
        if (LoginControl.I.IsLogining)
            return;
        untilNewLogin -= elapsed;
        if (untilNewLogin <= 0)
            ReInitDirectLogin();
        gate.Update(elapsed, HasToken);
    }

    /// <summary>Another account plays from here on; what the services still send is for the last one.</summary>
    public override void StopControl() => UserControl.I.Dispose();

    public override void OnDispose()
    {
        gate.StopListening();
        CommonMsgDispatcher.RemoveEventListener(SessionEvent.CommonGameModule_DirectConnected, OnConnected);
        CommonMsgDispatcher.RemoveEventListener(SessionEvent.CommonGameModule_DirectReconnectTip, OnLineGivenUp);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.CheckNetConnection, OnCheckNetConnection);
        base.OnDispose();
    }

    /// <param name="address">With its scheme; without one there is no gate to go through.</param>
    /// <param name="replyHandler">The class that answers the game's own messages.</param>
    /// <param name="messageIds">The class that knows their ids.</param>
    public void StartLoginGate(string address, int port, Type replyHandler, Type messageIds)
    {
        if (gate.IsStarted || address.Length == 0)
            return;
        directData = new InitDirectData
        {
            ip = address,
            port = port,
            logicNetAction = replyHandler,
            logicProType = messageIds,
            beat = PvpMatchControl.I.RoomNetHeartBeatReq,
        };
        gate.Reset(isStarted: true);
    }

    /// <inheritdoc cref="ServiceGate.AddServerConnectAction"/>
    public void AddServerConnectAction(PbGateRoute route, Action login) => gate.AddServerConnectAction(route, login);

    public bool IsServerConnected(PbGateRoute route) => gate.IsServerConnected(route);

    /// <summary>Gives up the session and begins one anew.</summary>
    public void ReInitDirectLogin()
    {
        UserControl.I.Dispose();
        untilNewLogin = null;
        gate.Reset(isStarted: true);
    }

    /// <summary>Whether there is a network; nobody is asked during a battle.</summary>
    public bool CheckNetConnection() => IsInBattle || SDKToolManager.Instance.GetNetworkingStateStatic() == 1;

    private void TryLoginGate()
    {
        if (directData is null)
            CLog.Error("请先调用StartLoginGate进行初始化");
        else if (HasToken)
            UserControl.I.InitDirect(directData);
    }

    private void OnConnected(object?[]? args) => untilNewLogin = null;

    private void OnLineGivenUp(object?[]? args) => untilNewLogin = RestBeforeNewLogin;

    // Without a network the gate rests, but only for a while: the network may be there and not known.
    private void OnCheckNetConnection(object?[]? args) => untilNetworkIsGone = IsInBattle ? 0 : ConfigMgr.Instance.constSettingConfig.WeakNetWaitTime;
}
