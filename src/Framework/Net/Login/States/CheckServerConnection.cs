using Ferrox.Net;

namespace CommonGameModule.Login;

/// <summary>The login step that checks whether the account service answers.</summary>
public sealed class CheckServerConnection() : LoginRequestState("检查服务器连接超时", HttpProtocolType.ServerTime)
{
    private const float MaxServerStartSeconds = 2;

    private bool isTimeRequested;

    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        MsgDispatcher.AddEventListener(GlobalEventType.ReceiveServerTime, OnServerTimeReceived);
        isTimeRequested = false;
        if (!Runtime.Current.Device.IsIdPersistent)
        {
            CLog.Warning("The game stays offline, because it cannot read or save the device's id. With another id, it would log in as another player.");
            Fail("");
            return;
        }

        if (Procedure.HasNetwork)
        {
            RequestTimeWhenServerStarted();
            return;
        }

        CLog.Log(LogTAG.Login, "Login:App没网");
        Fail("");
    }

    protected internal override void OnUpdate(IFsm<LoginProcedureBase> fsm, float elapsed, float realElapsed)
    {
        if (!isTimeRequested)
            RequestTimeWhenServerStarted();
        base.OnUpdate(fsm, elapsed, realElapsed);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        MsgDispatcher.RemoveEventListener(GlobalEventType.ReceiveServerTime, OnServerTimeReceived);
        base.OnLeave(fsm, isShutdown);
    }

    protected override void Fail(string message)
    {
        ReportProgress(User_LoginProgress.E_CheckServerConnection_Failed);
        FailLogin(LoginFailCode.ServerConnection, message);
    }

    // A service on this machine starts together with the game, and refuses requests until it is ready.
    private void RequestTimeWhenServerStarted()
    {
        if (timer < MaxServerStartSeconds && Procedure.ServerStartTask is { IsCompleted: false })
            return;
        isTimeRequested = true;
        HttpManager.Instance.RequestServerTime();
    }

    private void OnServerTimeReceived(object?[]? args)
    {
        ReportProgress(User_LoginProgress.E_CheckServerConnection_Success);
        ChangeState<ServerConnectionOver>();
        Procedure.SuccessToConnectionServer();
    }
}
