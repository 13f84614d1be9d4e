namespace CommonGameModule.Login;

/// <summary>The state in which nobody is logged in, and no login is running.</summary>
public sealed class IdelState : LoginStateBase
{
    protected internal override void OnEnter(IFsm<LoginProcedureBase> fsm)
    {
        base.OnEnter(fsm);
        SubscribeEvent(LoginFSMEvent.GoCheckServerConnection, Begin);
    }

    protected internal override void OnLeave(IFsm<LoginProcedureBase> fsm, bool isShutdown)
    {
        UnsubscribeEvent(LoginFSMEvent.GoCheckServerConnection, Begin);
        base.OnLeave(fsm, isShutdown);
    }

    private void Begin(IFsm<LoginProcedureBase> fsm, object? sender, object? data) => ChangeState<CheckServerConnection>();
}
