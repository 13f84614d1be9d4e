namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Tells the player that a battle outside the campaign is lost.
/// Buttons lead back to a screen of the same mode, or to ways to become stronger.
/// </summary>
public sealed class ChallengeDefeatUI : BaseUI
{
    private bool hasExited;

    private static UIEnum ReturnTarget
        => StageConstData.Rules is { ScreenAfterDefeat: { } screen } && HomeControl.CheckJumpUI(screen, showMessage: false)
            ? screen
            : StageConstData.Rules.ReturnScreen;

    /// <summary>Closes the window. The first call also reports the end of the battle.</summary>
    public override void CloseSelf()
    {
        if (!hasExited)
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 0);
        hasExited = true;
        base.CloseSelf();
    }

    protected override void Awake()
    {
        base.Awake();
        StageConstData.TimeScale = 1;
        StageConstData.AutoBattle = false;
        Get<LocalisedText>("Txt_Defeat").Key = StageConstData.Rules.DefeatReasonKey;
        Get<LargeDrawing>("Wreck").ShowOwnShip(isWreck: !StageConstData.IsTimeUp);
        if (StageConstData.IsTimeUp)
        {
            Get<LocalisedText>("Title").Key = "ChallengeDefeat_Late";
            Get<LocalisedText>("ComfortWords").Key = "ChallengeDefeat_Whole";
        }

        Get<Button>("btn_exit").AddClick(GoBack);
        new UpgradeSuggestionsView(this).Show(CloseSelf);
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void GoBack()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchBackHomeFirstUI, ReturnTarget);
        CloseSelf();
    }
}
