/*
 * Starts the first load on entry, then waits for the ReadyExitGame message, which leads to
 * ProcedureExitGame, where the user data is saved.
 */
using Ferrox.Procedure;

namespace Proj_pavik.Procedure;

/// <summary>The state in which the player plays the game. It lasts until the game is left for the load scene.</summary>
public sealed class ProcedureStarGame : ProcedureBase
{
    /// <summary>
    /// Kept from OnEnter, because the message handler isn't given the state machine that
    /// ChangeState needs.
    /// </summary>
    private IFsm<IProcedureManager> procedureOwner = null!;

    protected override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        procedureOwner = fsm;
        MsgDispatcher.AddEventListener(GlobalEventType.ReadyExitGame, OnReadyExitGame);
        ReportManager.Instance.StartGameModel(MineGameModel.None);
        GlobalData.CheckNewDay();
        Log.Info("显示主UI");
        // Only starts a routine; the load goes on after this method has returned.
        LoadingControl.Instance.StartEnterGame();
    }

    protected override void OnLeave(IFsm<IProcedureManager> fsm, bool isShutdown)
    {
        base.OnLeave(fsm, isShutdown);
        // Pairs with the registration in OnEnter, so that the handler can't change the state once
        // this one is left.
        MsgDispatcher.RemoveEventListener(GlobalEventType.ReadyExitGame, OnReadyExitGame);
    }

    private void OnReadyExitGame(object?[]? args)
    {
        // Sent ahead of the save and the ExitGame message in ProcedureExitGame.
        MsgDispatcher.SendMessage(GlobalEventType.MineGameExitLogic);
        ChangeState<ProcedureExitGame>(procedureOwner);
    }
}
