namespace CommonGameModule.Login;

/// <summary>The state after the account service has answered. The login procedure decides when the login continues.</summary>
public sealed class ServerConnectionOver : LoginStateBase
{
    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        SubscribeEvent(LoginFSMEvent.GoLoginSdk, OnSdkLoginRequested);
        SubscribeEvent(LoginFSMEvent.GoCutoverLogin, OnSdkLoginRequested);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        UnsubscribeEvent(LoginFSMEvent.GoLoginSdk, OnSdkLoginRequested);
        UnsubscribeEvent(LoginFSMEvent.GoCutoverLogin, OnSdkLoginRequested);
        base.OnLeave(fsm, isShutdown);
    }

    private void OnSdkLoginRequested(IFsm<LoginProcedureBase> fsm, object? sender, object? data) => ChangeState<LoginSDK>();
}
