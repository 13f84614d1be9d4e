namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the packs of the day, of the week and for sale, and the rewards for days with purchases. Opened with the number of the first tab.</summary>
public sealed class DailyPackUI : UIOrderBase
{
    private const int PurchaseDaysTabIndex = 0;
    private const int DailyTabIndex = 1;
    private const int WeeklyTabIndex = 2;
    private const int ForSaleTabIndex = 3;

    // The index of a tab in this list is its number, with which the window is opened.
    private static readonly (string Toggle, string List, string Words, UIOpenName Report)[] Tabs =
    [
        ("RechargeTog", "ReChargeScroll", "Packs_WordsOfDays", UIOpenName.pack_recharge),
        ("ADTog", "ADScroll", "Packs_Words", UIOpenName.pack_daily),
        ("ADWeekTog", "ADWeekScroll", "Packs_WordsOfWeek", UIOpenName.pack_weekly),
        ("PayTog", "PayScroll", "Packs_Words", UIOpenName.pack_purchase),
    ];

    private readonly PackStepView stepView = new();
    private int selectedTabIndex = -1;

    public DailyPackUI()
    {
        Weight = 20;
        // The counters of the home screen stay visible, so that the player sees what is left after buying something.
        InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);
    }

    private static DailyPackControl DailyPackControl => DailyPackControl.I;

    private static bool SellsPacks => ConfigMgr.Instance.constSettingConfig.PayPackSwitch == 1;

    /// <summary>Shows a tab: 0 for the days with purchases, 2 for packs of the week, 3 for packs for sale, any other number for packs of the day.</summary>
    public void Show(int page)
        => Get<Toggle>(Tabs[page is PurchaseDaysTabIndex or WeeklyTabIndex or ForSaleTabIndex ? page : DailyTabIndex].Toggle).IsOn = true;

    /// <summary>Updates the tab. Called when the player has taken or bought something, or when a new day has begun.</summary>
    public void RefreshUI()
    {
        Get("TopContent").SetActive(selectedTabIndex != PurchaseDaysTabIndex);
        Get("GiftOfDay").SetActive(selectedTabIndex == PurchaseDaysTabIndex);
        stepView.Show(selectedTabIndex == ForSaleTabIndex ? DailyPackControl.PurchaseRewardTrack : DailyPackControl.VideoRewardTrack);
        switch (selectedTabIndex)
        {
            case PurchaseDaysTabIndex:
                ShowPurchaseDays();
                break;
            case WeeklyTabIndex:
                Cells<WeeklyAdItem>("ADWeekScroll").Show(DailyPackControl.GetADWeekLst(), (cell, pack) => cell.InitItem(pack, RefreshUI));
                break;
            case ForSaleTabIndex:
                ShowPacks("PayScroll", DailyPackControl.GetPayPackLst());
                break;
            default:
                ShowPacks("ADScroll", DailyPackControl.GetADLst());
                break;
        }
    }

    public override void OnWakeup()
    {
        RefreshUI();
        MsgDispatcher.SendMessage(MyGlobalEventType.UseNonAd);
    }

    protected override void Awake()
    {
        base.Awake();
        stepView.InstantiateNoNewItem(Get("TopContent"));
        Get<Button>("ReturnBtn").AddClick(CloseSelf);
        Get("Btn_GoVip").SetActive(HomeControl.CheckJumpUI(UIEnum.DP_VIP, showMessage: false));
        Get<Button>("Btn_GoVip").AddClick(static () => UIModule.Show<VIPUI>());
        Get("BankBtn").SetActive(HomeControl.CheckJumpUI(UIEnum.StellarBank, showMessage: false));
        Get<Button>("BankBtn").AddClick(
            () => UIModule.Show<StellarBank>(selectedTabIndex == ForSaleTabIndex ? DailyPackControl.PurchaseRewardTrack : DailyPackControl.VideoRewardTrack));
        Get<Button>("Btn_ObtainReCharge").AddClick(DailyPackControl.ObtainFreeReward);
        Listen(MyGlobalEventType.Store_Bought, _ => RefreshUI());
        foreach (var (place, (toggle, _, _, _)) in Tabs.Index())
        {
            Get(toggle).SetActive(SellsPacks || place is DailyTabIndex or WeeklyTabIndex);
            Get<Toggle>(toggle).Changed.Add(isOn =>
            {
                if (isOn)
                    SelectTab(place);
            });
        }

        Show(GetArg<int?>() ?? DailyTabIndex);
        if (selectedTabIndex < 0)
            SelectTab(DailyTabIndex);
    }

    private void SelectTab(int place)
    {
        if (place == selectedTabIndex)
            return;
        selectedTabIndex = place;
        foreach (var (other, (_, list, _, _)) in Tabs.Index())
            Get(list).SetActive(other == place);
        Get<LocalisedText>("Words").Key = Tabs[place].Words;
        RefreshUI();
        GameStatistics.ReportOpenUI(Tabs[place].Report);
    }

    private void ShowPacks(string list, List<int> packs) => Cells<DailyPackItem>(list).Show(packs, (cell, pack) => cell.InitItem(pack, RefreshUI));

    private void ShowPurchaseDays()
    {
        var isTaken = DailyPackControl.GetRechargeDailyState() == 1;
        Cells<BoxRewardItem>("ReChargeReward").Show(TempDataManager.SplitRewards(ConfigMgr.Instance.constSettingConfig.ReChargeReward), isTaken);
        Get("Btn_ObtainReCharge").SetActive(!isTaken);
        Get<LocalisedText>("GiftWords").Key = isTaken ? "Packs_GiftTaken" : "Packs_Gift";
        Cells<RechargePackItem>("ReChargeScroll").Show(DailyPackControl.rechargeConfigs, (cell, day) => cell.Show(day, () => Show(ForSaleTabIndex)));
    }
}
