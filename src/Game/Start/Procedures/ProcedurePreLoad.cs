using Ferrox.Procedure;

namespace Proj_pavik.Procedure;

/// <summary>Everything is loaded; the game can begin.</summary>
public sealed class ProcedurePreLoad : ProcedureBase
{
    protected override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        Log.Info("预加载完成");
        ChangeState<ProcedureStarGame>(fsm);
    }
}
