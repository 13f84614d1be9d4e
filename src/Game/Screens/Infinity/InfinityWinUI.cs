namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shown at the end of an infinity run, whose boxes are opened at home. If it is opened with rewards, the player has won a level of the ladder instead: then it
/// shows these rewards, and leads to the next level.
/// </summary>
public sealed class InfinityWinUI : BaseUI
{
    private const float SecondsPerMillisecond = 0.001f;

    private readonly NIRuleItem ruleItem = new();
    private List<UserTempPackage>? packages;
    private float autoNextLeft;
    private bool isCountingDown;
    private bool nextHandled;

    public InfinityWinUI() => EnableLoading = UINeedLoadControl.Instance.CheckNeedLoad(GetType().FullName!);

    private static NewInfinityControl NewInfinity => NewInfinityControl.I;

    private bool HasRewards => packages is not null;

    /// <summary>Called when the window has closed, in whatever way: gives the player the rewards that are still pending.</summary>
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
        BannerADControl.I.TryShowDuringWindow(this);
        packages = GetArg<List<UserTempPackage>>();
        Get("ScrollView").SetActive(HasRewards);
        Get("Btn_Quit").SetActive(HasRewards);
        Get("Txt_AutoNext").SetActive(false);
        Get<LocalisedText>("Title").Key = HasRewards ? "Win_Level" : "Infinity_Over";
        Get<LocalisedText>("Txt_Obtain").Key = HasRewards ? "nextLevel" : "jixu";
        Get<Text>("text_stage").Content = HasRewards ? LangText.GetFormat("NIWinUITips", NewInfinity.GetNIMaxLevel())
            : LangText.GetFormat("Infinity_Gathered", ChallengeControl.I.InfinityBoxData.Count);
        if (!HasRewards)
            return;
        ShowRewards(packages!);
        // The next level may start without the ladder's window, which explains its rule. So a new rule is explained here, too.
        ruleItem.InstantiateNoNewItem(Get("Rule"));
        ruleItem.Show(onlyNew: true);
        Get("btnlingqu").SetActive(NewInfinity.CheckHasNextMission());
        if (NewInfinity.CheckHasNextMission() && PlayDataManager.Instance.IsAutopilotUnlocked())
            StartCountdownIfStrongEnough();
    }

    private void ShowRewards(List<UserTempPackage> rewards)
    {
        var cells = new RewardCells(this, "ScrollView", rewards);
        cells.UpdateCells();
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].ChangeClick(false);
            cells.RevealCell(i);
        }
    }

    // Starts the countdown after which the next level begins by itself, or shows that the player is too weak for it.
    private void StartCountdownIfStrongEnough()
    {
        Get("Txt_AutoNext").SetActive(true);
        isCountingDown = NewInfinity.GetNextMissionRank() <= PlayerPropertiesManager.Instance.GetTotalRank();
        if (!isCountingDown)
        {
            Get<Text>("Txt_AutoNext").Content = LangText.GetText("autoNextTip1");
            return;
        }

        autoNextLeft = ConfigMgr.Instance.constSettingConfig.AutoNextLeftTime * SecondsPerMillisecond;
        CallEveryFrame(AutoNextTick);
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

        NewInfinity.AutoBattleNext = true;
        OnNextClick();
    }

    private void OnNextClick()
    {
        if (!TryStartLeaving())
            return;
        if (HasRewards)
        {
            Model19Control.TryCloseAllBattleUI();
            TempDataManager.Instance.ObtainMyTempPackage(ItemWayInfo.NewInfinity);
            HomeControl.I.EnterBattle(NewInfinity.GetCurConfig()?.TargetMission ?? 0, [], BattleMode.NewInfinity);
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
        if (!TryStartLeaving())
            return;
        MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Settle, 1);
        CloseSelf();
    }

    // Returns false if the player is leaving already. A tap and the end of the countdown can come in the same frame, but only one of them may count.
    private bool TryStartLeaving()
    {
        if (nextHandled)
            return false;
        nextHandled = true;
        isCountingDown = false;
        return true;
    }
}
