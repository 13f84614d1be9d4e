/*
 * Turns the two buttons into messages for the battle: going back sends the end of the pause, while
 * leaving first asks for confirmation.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The menu of a paused battle.</summary>
public sealed class PauseUI : BaseUI
{
    protected override void Awake()
    {
        Get<Button>("btnBack").AddClick(static () => MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, false, false));
        Get<Button>("btnExit").AddClick(OnExitClick);
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void OnExitClick()
        => UIModule.Show<UniversalTipUI>(StageConstData.Rules.ExitQuestionKey, "QuitTips_Leave", (Action)OnExitConfirm, "QuitTips_Stay", false, null);

    /// <summary>
    /// Runs only after the player has confirmed; until then the battle stays paused behind the
    /// question.
    /// </summary>
    private void OnExitConfirm()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_InitiateQuit, 0);
        CloseSelf();
    }
}
