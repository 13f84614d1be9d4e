using Ferrox.Procedure;

namespace Proj_pavik.Procedure;

/// <summary>The end of this game; the boot component answers with its teardown.</summary>
public sealed class ProcedureExitGame : ProcedureBase
{
    protected override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        UserDataPrefs.OnSave();
        MsgDispatcher.SendMessage(GlobalEventType.ExitGame);
    }
}
