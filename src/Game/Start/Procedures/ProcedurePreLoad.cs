using Ferrox.Procedure;

namespace Proj_pavik.Procedure;

/// <summary>The state after all modules are loaded, in which the game begins.</summary>
public sealed class ProcedurePreLoad : ProcedureBase
{
    protected override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        Log.Info("预加载完成");
        ChangeState<ProcedureStarGame>(fsm);
    }
}
