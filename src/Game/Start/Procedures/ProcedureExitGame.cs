using Ferrox.Procedure;

namespace Proj_pavik.Procedure;

/// <summary>The state in which the game ends; the boot component then disposes of everything.</summary>
public sealed class ProcedureExitGame : ProcedureBase
{
    protected override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        UserDataPrefs.OnSave();
        MsgDispatcher.SendMessage(GlobalEventType.ExitGame);
    }
}
