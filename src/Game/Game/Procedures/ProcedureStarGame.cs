/*
 * Covers the time in which the player is in the game, and turns a request to leave into a change
 * to ProcedureExitGame. The state machine is kept on entering, because the event handler doesn't
 * receive it but needs it to change state. The listener is added on entering and removed on
 * leaving, so requests are heard only in between.
 */
using Ferrox.Procedure;

namespace Proj_pavik.Procedure;

/// <summary>The player is in the game, until it is left for the load scene.</summary>
public sealed class ProcedureStarGame : ProcedureBase
{
    private IFsm<IProcedureManager> flow = null!;

    protected internal override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        flow = fsm;
        MsgDispatcher.AddEventListener(GlobalEventType.ReadyExitGame, OnReadyExitGame);
        GameStartEntry.EnterGame = true;
    }

    protected internal override void OnLeave(IFsm<IProcedureManager> fsm, bool isShutdown)
    {
        base.OnLeave(fsm, isShutdown);
        MsgDispatcher.RemoveEventListener(GlobalEventType.ReadyExitGame, OnReadyExitGame);
    }

    private void OnReadyExitGame(object?[]? args)
    {
        // Sent before the change of state, while this procedure is still the current one.
        MsgDispatcher.SendMessage(GlobalEventType.MineGameExitLogic);
        ChangeState<ProcedureExitGame>(flow);
    }
}
