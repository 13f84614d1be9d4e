namespace CommonGameModule.Login;

/// <summary>The state in which nobody is logged in, and no login is running.</summary>
public sealed class IdelState : LoginStateBase
{
    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        SubscribeEvent(LoginFSMEvent.GoCheckServerConnection, OnLoginStarting);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        UnsubscribeEvent(LoginFSMEvent.GoCheckServerConnection, OnLoginStarting);
        base.OnLeave(fsm, isShutdown);
    }

    private void OnLoginStarting(IFsm<LoginProcedureBase> fsm, object? sender, object? data) => ChangeState<CheckServerConnection>();
}
