namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The end of an infinity run, whose boxes wait at home; or, opened with its rewards, a level of the ladder that was won, and the way to the next.
/// </summary>
public sealed class InfinityWinUI : BaseUI
{
    private const float Thousandth = 0.001f;

    private readonly NIRuleItem rule = new();
    private List<UserTempPackage>? packages;
    private float autoNextLeft;
    private bool isCountingDown;
    private bool nextHandled;

    public InfinityWinUI() => EnableLoading = UINeedLoadControl.Instance.CheckNeedLoad(GetType().FullName!);

    private static NewInfinityControl Ladder => NewInfinityControl.I;

    private bool HasRewards => packages is not null;

    /// <summary>What is still pending is the player's, whichever way he leaves.</summary>
    public override void Dispose()
    {
        base.Dispose();
        if (HasRewards)
            TempDataManager.Instance.ObtainMyTempPackage(ItemWayInfo.NewInfinity);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnlingqu").AddClick(OnNextClick);
        Get<Button>("Btn_Quit").AddClick(OnQuitClick);
        BannerADControl.I.Accompany(this);
        packages = GetArg<List<UserTempPackage>>();
        Get("ScrollView").SetActive(HasRewards);
        Get("Btn_Quit").SetActive(HasRewards);
        Get("Txt_AutoNext").SetActive(false);
        Get<KeyedText>("Title").Key = HasRewards ? "Win_Level" : "Infinity_Over";
        Get<KeyedText>("Txt_Obtain").Key = HasRewards ? "nextLevel" : "jixu";
        Get<Text>("text_stage").Content = HasRewards ? LangText.GetFormat("NIWinUITips", Ladder.GetNIMaxLevel())
            : LangText.GetFormat("Infinity_Gathered", ChallengeControl.I.InfinityBoxData.Count);
        if (!HasRewards)
            return;
        ShowRewards(packages!);
        // The next level may begin without the ladder's window.
        rule.InstantiateNoNewItem(Get("Rule"));
        rule.Show(onlyNew: true);
        Get("btnlingqu").SetActive(Ladder.CheckHasNextMission());
        if (Ladder.CheckHasNextMission() && PlayDataManager.Instance.HasAutopilot())
            ReadyNextLevel();
    }

    private void ShowRewards(List<UserTempPackage> rewards)
    {
        var cells = new RewardCells(this, "ScrollView", rewards);
        cells.Update();
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].ChangeClick(false);
            cells.Reveal(i);
        }
    }

    // It begins by itself if the player is strong enough.
    private void ReadyNextLevel()
    {
        Get("Txt_AutoNext").SetActive(true);
        isCountingDown = Ladder.GetNextMissionRank() <= PlayerPropertiesManager.Instance.GetTotalRank();
        if (!isCountingDown)
        {
            Get<Text>("Txt_AutoNext").Content = LangText.GetText("autoNextTip1");
            return;
        }

        autoNextLeft = ConfigMgr.Instance.constSettingConfig.AutoNextLeftTime * Thousandth;
        EveryFrame(AutoNextTick);
    }

    private void AutoNextTick()
    {
        if (!isCountingDown)
            return;
        if (autoNextLeft > 0)
        {
            autoNextLeft -= Time.Delta;
            Get<Text>("Txt_AutoNext").Content = LangText.GetFormat("autoNextTip2", (int)autoNextLeft);
            return;
        }

        Ladder.AutoBattleNext = true;
        OnNextClick();
    }

    private void OnNextClick()
    {
        if (!Leave())
            return;
        if (HasRewards)
        {
            Model19Control.TryCloseAllBattleUI();
            TempDataManager.Instance.ObtainMyTempPackage(ItemWayInfo.NewInfinity);
            HomeControl.I.EnterBattle(Ladder.GetCurConfig()?.TargetMission ?? 0, [], BattleMode.NewInfinity);
        }
        else
        {
            ChallengeControl.I.SetBoxShowMsg(true);
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchBackHomeFirstUI, UIEnum.InfinityMode);
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        }

        CloseSelf();
    }

    private void OnQuitClick()
    {
        if (!Leave())
            return;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }

    // There is one way out, also when the countdown ends in the frame of a tap.
    private bool Leave()
    {
        if (nextHandled)
            return false;
        (nextHandled, isCountingDown) = (true, false);
        return true;
    }
}
