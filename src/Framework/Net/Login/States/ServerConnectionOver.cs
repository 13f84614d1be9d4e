namespace CommonGameModule.Login;

/// <summary>The state after the account service has answered. The login procedure decides when the login continues.</summary>
public sealed class ServerConnectionOver : LoginStateBase
{
    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        SubscribeEvent(LoginFSMEvent.GoLoginSdk, GoOn);
        SubscribeEvent(LoginFSMEvent.GoCutoverLogin, GoOn);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        UnsubscribeEvent(LoginFSMEvent.GoLoginSdk, GoOn);
        UnsubscribeEvent(LoginFSMEvent.GoCutoverLogin, GoOn);
        base.OnLeave(fsm, isShutdown);
    }

    private void GoOn(IFsm<LoginProcedureBase> fsm, object? sender, object? data) => ChangeState<LoginSDK>();
}
