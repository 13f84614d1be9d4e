namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells the player that a battle outside the campaign is lost. Its buttons lead back to a screen of the same mode, or to ways to become stronger.</summary>
public sealed class ChallengeDefeatUI : BaseUI
{
    private bool hasLeft;

    private static UIEnum Origin
        => StageConstData.Rules is { DefeatScreen: { } screen } && HomeControl.CheckJumpUI(screen, showMessage: false)
            ? screen
            : StageConstData.Rules.ReturnScreen;

    /// <summary>Closes the window. The first call also reports the end of the battle.</summary>
    public override void CloseSelf()
    {
        if (!hasLeft)
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 0);
        hasLeft = true;
        base.CloseSelf();
    }

    protected override void Awake()
    {
        base.Awake();
        StageConstData.TimeScale = 1;
        StageConstData.AutoBattle = false;
        Get<KeyedText>("Txt_Defeat").Key = StageConstData.Rules.DefeatTip;
        Get<LargeDrawing>("Wreck").ShowOwnShip(isWreck: !StageConstData.IsTimeUp);
        if (StageConstData.IsTimeUp)
        {
            Get<KeyedText>("Title").Key = "ChallengeDefeat_Late";
            Get<KeyedText>("ComfortWords").Key = "ChallengeDefeat_Whole";
        }

        Get<Button>("btn_exit").AddClick(GoBack);
        new GrowthWays(this).Show(CloseSelf);
        BannerADControl.I.Accompany(this);
    }

    private void GoBack()
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchBackHomeFirstUI, Origin);
        CloseSelf();
    }
}
