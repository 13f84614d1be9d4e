/*
 * Wires three dismiss buttons that only close the dialog, and a confirm button that sends
 * OnModel_Settle with 0, then closes the dialog and the PauseUI beneath the decision.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Asks whether the player really wants to leave the battle.</summary>
public sealed class QuitTipsUI : BaseUI
{
    protected override void Awake()
    {
        base.Awake();
        foreach (var name in (ReadOnlySpan<string>)["btnBGClose", "CancelButton", "TopRightCloseBtn"])
            Get<Button>(name).AddClick(CloseSelf);
        Get<Button>("ConfirmButton").AddClick(OnConfirmQuit);
    }

    private void OnConfirmQuit()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 0);
        CloseSelf();
        UIModule.Close<PauseUI>();
    }
}
