using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Says for each <see cref="UIEnum"/> what it needs and what it opens.</summary>
public static class HomeScreens
{
    private static readonly HomeScreen Shop = PageOf<DailyGoodsPage>(SelectType.DailySource);

    // Once the ladder has opened, it takes the lane's place.
    private static readonly HomeScreen Lane = new(typeof(EndlessModeMainUI), static _ =>
    {
        if (HomeControl.CheckJumpUI(UIEnum.NewInfinityUI, showMessage: false))
            Show<NIMissionUI>();
        else
            ChallengeControl.I.EnterEndlessMainUI();
    });

    private static readonly Dictionary<UIEnum, HomeScreen> Screens = new()
    {
        [UIEnum.None] = new(typeof(HomeControl), static _ => HomeControl.I.ShowMissions()),
        [UIEnum.SelectMissionUI] = new(typeof(HomeControl), static _ =>
        {
            HomeControl.I.ShowMissions();
            PopUpManager.Instance.CheckPageShow();
        }),
        [UIEnum.HangupUI] = new(typeof(HangupControl), static _ => HomeControl.I.ShowMissions()),
        [UIEnum.SelectMissionMode] = new(typeof(HomeControl)),
        [UIEnum.SweepTipUI] = new(typeof(SelectMissionUI)),
        [UIEnum.MisiionPrepareUI] = new(typeof(HomeControl), OpenPreparation),
        [UIEnum.PassRewards] = new(typeof(PassRewardUI), static _ => Show<PassRewardUI>(PlayDataManager.Instance.HasCanGetRwd())),
        [UIEnum.EnergyObtainUI] = new(typeof(EnergyObtainUI), static args => Show<EnergyObtainUI>(args.Length > 1 ? args[1] : 0)),
        [UIEnum.MilitaryRankUI] = Window<MilitaryRankUI>(),

        [UIEnum.ShipCustomUI] = Window<ShipCustomUI>(),
        [UIEnum.ShipUpStarUI] = WindowWithArguments<ShipUpStarUI>(),
        [UIEnum.AdvancedSuccessUI] = WindowWithArguments<AdvancedSuccessUI>(),
        [UIEnum.GetShipUI] = WindowWithArguments<GetShipUI>(),
        [UIEnum.WingmanCustomUI] = new(typeof(WingmanCustomUI), static args => Show<WingmanCustomUI>(args.Length > 1 ? 1 : 0)),
        [UIEnum.WMControl] = new(typeof(WingmanCustomUI)),
        [UIEnum.PilotMainUI] = Window<PilotMainUI>(),
        [UIEnum.EquipmentUI] = Window<EquipmentUI>(),
        [UIEnum.EquipUpLevelUI] = new(typeof(EquipmentUI), static _ => Show<EquipmentUI>(true)),
        [UIEnum.EquipDecomposeUI] = Window<EquipDecomposeUI>(),

        [UIEnum.ShopUI] = Shop,
        [UIEnum.SupplyBoxUI] = PageOf<SupplyBoxPage>(SelectType.SupplyBox),
        [UIEnum.EquipmentBoxUI] = PageOf<EquipmentBoxPage>(SelectType.EquipmentBox),
        [UIEnum.DP_PayPack] = PageOf<PaidPackPage>(SelectType.PaidPack),
        [UIEnum.DiamondShopUI] = PageOf<DiamondPage>(SelectType.DiamondStore),
        [UIEnum.PilotDrawUI] = PageOf<PilotDrawPage>(SelectType.Pilot),
        [UIEnum.DailyPackageUI] = new(typeof(DailyPackUI), static args => ShowDailyPacks(args.Length > 1 ? (int)args[1]! : 1)),
        [UIEnum.DP_WeeklyAD] = new(typeof(DailyPackUI), static _ => ShowDailyPacks(2)),
        [UIEnum.DP_VIP] = Window<VIPUI>(),
        [UIEnum.StellarBank] = new(typeof(StellarBank), static _ => Show<StellarBank>(0)),
        [UIEnum.PilotShopUI] = Window<PilotStoreUI>(),
        [UIEnum.PieceStoreUI] = Window<PieceStoreUI>(),
        [UIEnum.LuckyDrawUI] = Window<LuckyDrawUI>(),
        [UIEnum.ConPackUI] = new(typeof(ConPackControl), static _ => ConPackControl.I.TryOpenFirst()),
        [UIEnum.TryConPackUI] = new(typeof(ConPackControl), static args =>
        {
            if (args.Length > 1)
                ConPackControl.I.AddLTCByID((int)args[1]!);
        }),
        [UIEnum.FirstChargeUI] = new(typeof(ConPackControl)),
        [UIEnum.AutoBattlePack] = new(typeof(ConPackControl)),
        [UIEnum.LTGiftPackUI] = new(typeof(LTGiftPackControl)),

        [UIEnum.AchievementUI] = new(typeof(TasksUI), static _ => Show<TasksUI>(TaskType.Achievement)),
        [UIEnum.DailyQuestUI] = new(typeof(TasksUI), static _ => Show<TasksUI>(TaskType.DailyTask)),
        [UIEnum.GameHistoryUI] = new(typeof(TasksUI), static _ => Show<TasksUI>(TaskType.GameHistory)),
        [UIEnum.LoginRewardUI] = new(typeof(SevenDayLoginUI), static _ => LoginGift.Open()),
        [UIEnum.OnlineReward] = Window<OnlineRewardUI>(),
        [UIEnum.PassCheckUI] = new(typeof(PassCheckUI), static _ => PassCheckControl.I.OpenPassCheckUI()),
        [UIEnum.PassFundUI] = Window<PassFundUI>(),
        [UIEnum.SevenDayChallengeUI] = new(typeof(SevenDaySignUI), static _ =>
        {
            if (SevenDailySignControl.I.CheckSign())
                Show<SevenDaySignUI>();
        }),
        [UIEnum.CallOfShipMainUI] = new(typeof(CallOfShipUI), static args =>
        {
            if (Open<CallOfShipUI>() is { } window)
                window.RefreshTab(0);
            else if (args is [_, ActivityInfo_CallOfShip { Id: var id }, _, _, ..] && ActivitySystem.I.CheckActivityInfoEnable(id))
                Show<CallOfShipUI>(args[1..4]);
            else if (CallOfShipActControl.I.ActivityInfo_Call is { } activity)
                activity.JumpToUI();
            else
                EasyFunction.ShowMessage(LangText.GetText("ActiveNotOpenTips"));
        }),
        [UIEnum.CallOfShipPackUI] = new(typeof(CallOfShipUI)),
        [UIEnum.CallOfShipDailyUI] = new(typeof(CallOfShipUI)),
        [UIEnum.CallOfShipShopUI] = new(typeof(CallOfShipUI)),

        [UIEnum.ChallengeUI] = new(typeof(ChallengeUI), static _ => ChallengeControl.I.EnterChallengeUI()),
        [UIEnum.BossMainUI] = new(typeof(BossMainUI), static _ => ChallengeControl.I.EnterBossMainUI()),
        [UIEnum.BossRewardUI] = new(typeof(BossMainUI), static _ => ChallengeControl.I.EnterBossReward()),
        [UIEnum.EndlessMainUI] = Lane,
        [UIEnum.EndlessModeInfoUI] = Lane,
        [UIEnum.EndlessRewardUI] = Lane,
        [UIEnum.NewInfinityUI] = new(typeof(NIMissionUI), static _ =>
        {
            Show<ChallengeUI>();
            Show<NIMissionUI>();
        }),
        [UIEnum.NIPassRewardUI] = Window<NIPassRewardUI>(),
        [UIEnum.InfinityMode] = Window<InfinityModelUI>(),
        [UIEnum.ResourceChallengeUI] = Window<ResourceChallengeUI>(),
        [UIEnum.ChallengeModel21] = new(typeof(Model21Control)),
        [UIEnum.ChallengeModel22] = new(typeof(Model22Control)),
        [UIEnum.ChallengeModel23] = new(typeof(Model23Control)),

        [UIEnum.BetaModeUI] = Window<BetaModeUI>(),
        [UIEnum.SurPvp] = new(typeof(SurPvpMainUI), static _ => Show<BetaModeUI>()),
        [UIEnum.PvpMainUI] = new(typeof(PvpMainUI), static _ =>
        {
            Show<BetaModeUI>();
            PvpMatchControl.I.EnterPvp();
        }),
        [UIEnum.ExploreUI] = new(typeof(ExploreUI), static _ => ChallengeControl.I.EnterExploreMainUI(isFromHome: true)),
        [UIEnum.CarryStore] = new(typeof(ExploreUI), static _ => Show<ExploreUI>()?.ShowCarryStore()),
        [UIEnum.FuelObtain] = new(typeof(ExploreUI), static _ => Show<EnergyObtainUI>(1)),
    };

    /// <summary>Set by tests of what lies behind a screen that is still to come.</summary>
    public static bool AllAreBuilt { get; set; }

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    /// <summary>None for a number that is no screen.</summary>
    public static HomeScreen? Find(UIEnum screen) => Screens.GetValueOrDefault(screen);

    /// <summary>Whether the game has it yet; if not, a message can say so.</summary>
    public static bool IsBuilt(UIEnum screen, bool showMessage)
    {
        if (AllAreBuilt || Find(screen) is not { IsToCome: true })
            return true;
        if (showMessage)
            EasyFunction.ShowMessage(LangText.GetText("jinqingqidai"));
        return false;
    }

    /// <summary>Why the player cannot go there: it is still to come, or a mission opens it.</summary>
    public static string GetReason(UIEnum screen)
    {
        var mission = HomeControl.GetUIUnlock(screen);
        return IsBuilt(screen, showMessage: false) ? LangText.GetFormat("ChallengeLock", PlayDataManager.GetNumber(mission)) : LangText.GetText("jinqingqidai");
    }

    private static T? Show<T>(params object?[] args) where T : BaseUI, new() => Windows.Show<T>(args);

    private static T? Open<T>() where T : BaseUI => Windows.GetUI<T>();

    private static HomeScreen Window<T>() where T : BaseUI, new() => new(typeof(T), static _ => Show<T>());

    private static HomeScreen WindowWithArguments<T>() where T : BaseUI, new() => new(typeof(T), static args => Show<T>(args[1..]));

    private static HomeScreen PageOf<T>(SelectType page) where T : ShopPage => new(typeof(T), _ =>
    {
        if (Open<ShopUI>() is not { } shop)
        {
            Show<ShopUI>(page);
            return;
        }

        if (!shop.isFinish)
            return;
        shop.SetUIContent(page);
        // As if the shop came anew: what stands over it would hide where the player was led.
        UIOrderManager.Instance.AddIn(shop);
        EasyFunction.TryCloseView<RuleUI>();
    });

    private static void ShowDailyPacks(int page)
    {
        if (Open<DailyPackUI>() is not { } window)
            Show<DailyPackUI>(page);
        else if (window.isInstance)
            window.Show(page);
    }

    private static void OpenPreparation(object?[] args)
    {
        if (args is not [_, Mission mission, ..])
            return;
        HomeDataCenter.CurMission = mission;
        PlayDataManager.Instance.SetPlanetMissionID(PlayDataManager.GetPlanetChapter(mission.id), mission.id);
        Show<FightPrepareUI>(BattleMode.LevelMode);
    }
}
