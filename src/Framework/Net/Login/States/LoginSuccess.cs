namespace CommonGameModule.Login;

/// <summary>The state in which the player is logged in. It ends if the player changes the account, or if the service no longer accepts the login.</summary>
public sealed class LoginSuccess : LoginStateBase
{
    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        SubscribeEvent(LoginFSMEvent.GoCutoverLogin, OnChangeAccount);
        SubscribeEvent(LoginFSMEvent.LoginOut, OnLoginEnded);
        SubscribeEvent(LoginFSMEvent.LoginInvalid, OnLoginEnded);
        if (!LoginStateBase.LoginSuccess)
            return;
        LoginStateBase.LoginSuccess = false;
        Procedure.LoginComplete(true, "");
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        UnsubscribeEvent(LoginFSMEvent.GoCutoverLogin, OnChangeAccount);
        UnsubscribeEvent(LoginFSMEvent.LoginOut, OnLoginEnded);
        UnsubscribeEvent(LoginFSMEvent.LoginInvalid, OnLoginEnded);
        base.OnLeave(fsm, isShutdown);
    }

    private void OnChangeAccount(IFsm<LoginProcedureBase> fsm, object? sender, object? data) => ChangeState<LoginSDK>();

    private void OnLoginEnded(IFsm<LoginProcedureBase> fsm, object? sender, object? data) => ChangeState<IdelState>();
}
