namespace Ferrox.Procedure;

/// <summary>The base class of procedures, the stages of the game. A procedure itself changes to the next one.</summary>
public abstract class ProcedureBase : FsmState<IProcedureManager>
{
    protected internal override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        CLog.LogProcedure($"Enter '{GetType().FullName}' procedure.");
    }

    protected internal override void OnLeave(IFsm<IProcedureManager> fsm, bool isShutdown)
    {
        base.OnLeave(fsm, isShutdown);
        CLog.LogProcedure($"Leave '{GetType().FullName}' procedure.");
    }
}
