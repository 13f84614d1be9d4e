using System.Collections;
using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Maps each <see cref="UIEnum"/> to the code that opens its screen.</summary>
public static class HomeScreens
{
    private static readonly Action<object?[]> OpenEndlessScreen = static _ =>
    {
        if (ChallengeControl.IsEndlessAvailable)
            ChallengeControl.I.EnterEndlessMainUI();
        else
            Show<NIMissionUI>();
    };

    private static readonly Dictionary<UIEnum, Action<object?[]>> ScreenOpeners = new()
    {
        [UIEnum.None] = static _ => HomeControl.I.ShowMissions(),
        [UIEnum.SelectMissionUI] = static _ =>
        {
            HomeControl.I.ShowMissions();
            PopUpManager.Instance.CheckPageShow();
        },
        [UIEnum.HangupUI] = static _ => HangupControl.I.ShowRewardsOrWaitTime(),
        [UIEnum.MisiionPrepareUI] = OpenBattlePreparation,
        [UIEnum.PassRewards] = OpenStarRewards,
        [UIEnum.EnergyObtainUI] = static args => Show<EnergyObtainUI>(args is [_, 1, ..] ? 1 : 0),
        [UIEnum.MilitaryRankUI] = static _ => Show<MilitaryRankUI>(),

        [UIEnum.ShipCustomUI] = static args =>
        {
            var ship = args is [_, int id, ..] ? id : 0;
            Show<ShipCustomUI>(ship)?.SelectById(ship);
        },
        [UIEnum.ShipUpStarUI] = static args => Show<ShipUpStarUI>(args[1..]),
        [UIEnum.AdvancedSuccessUI] = static args => Show<AdvancedSuccessUI>(args[1..]),
        [UIEnum.GetShipUI] = static args => Show<GetShipUI>(args[1..]),
        [UIEnum.WingmanCustomUI] = static args => Show<WingmanCustomUI>(args.Length > 1 ? 1 : 0),
        [UIEnum.PilotMainUI] = static _ => Show<PilotMainUI>(),
        [UIEnum.EquipmentUI] = static _ => Show<EquipmentUI>(),
        [UIEnum.EquipUpLevelUI] = static _ => Show<EquipmentUI>(true),
        [UIEnum.EquipDecomposeUI] = static _ => Show<EquipDecomposeUI>(),

        [UIEnum.ShopUI] = static _ => ShowShop(SelectType.DailySource),
        [UIEnum.SupplyBoxUI] = static _ => ShowShop(SelectType.SupplyBox),
        [UIEnum.EquipmentBoxUI] = static _ => ShowShop(SelectType.EquipmentBox),
        [UIEnum.DP_PayPack] = static _ => ShowShop(SelectType.PaidPack),
        [UIEnum.DiamondShopUI] = static _ => ShowShop(SelectType.DiamondStore),
        [UIEnum.PilotDrawUI] = static _ => ShowShop(SelectType.Pilot),
        [UIEnum.DailyPackageUI] = static args => ShowDailyPacks(args.Length > 1 ? (int)args[1]! : 1),
        [UIEnum.DP_WeeklyAD] = static _ => ShowDailyPacks(2),
        [UIEnum.DP_VIP] = static _ => Show<VIPUI>(),
        [UIEnum.StellarBank] = static _ => Show<StellarBank>(0),
        [UIEnum.PilotShopUI] = static _ => Show<PilotStoreUI>(),
        [UIEnum.PieceStoreUI] = static _ => Show<PieceStoreUI>(),
        [UIEnum.LuckyDrawUI] = static _ => Show<LuckyDrawUI>(),
        [UIEnum.ConPackUI] = static _ => ConPackControl.I.TryOpenFirst(),
        [UIEnum.TryConPackUI] = static args =>
        {
            if (args.Length > 1)
                ConPackControl.I.AddLTCByID((int)args[1]!);
        },

        [UIEnum.AchievementUI] = static _ => Show<TasksUI>(TaskType.Achievement),
        [UIEnum.DailyQuestUI] = static _ => Show<TasksUI>(TaskType.DailyTask),
        [UIEnum.GameHistoryUI] = static _ => Show<TasksUI>(TaskType.GameHistory),
        [UIEnum.LoginRewardUI] = static _ => LoginGift.Open(),
        [UIEnum.OnlineReward] = static _ => Show<OnlineRewardUI>(),
        [UIEnum.PassCheckUI] = static _ => PassCheckControl.I.OpenPassCheckUI(),
        [UIEnum.PassFundUI] = static _ => Show<PassFundUI>(),
        [UIEnum.SevenDayChallengeUI] = static _ =>
        {
            if (SevenDailySignControl.I.CheckSign())
                Show<SevenDaySignUI>();
        },
        [UIEnum.CallOfShipMainUI] = static args =>
        {
            if (Find<CallOfShipUI>() is { } window)
                window.RefreshTab(0);
            else if (args is [_, ActivityInfo_CallOfShip { Id: var id }, _, _, ..] && ActivitySystem.I.CheckActivityInfoEnable(id))
                Show<CallOfShipUI>(args[1..4]);
            else if (CallOfShipActControl.I.ActivityInfo_Call is { } activity)
                activity.JumpToUI();
            else
                EasyFunction.ShowMessage(LangText.GetText("ActiveNotOpenTips"));
        },

        [UIEnum.ChallengeUI] = static _ => ChallengeControl.I.EnterChallengeUI(),
        [UIEnum.BossMainUI] = static args =>
        {
            // Closes the window first: an open one may show another boss, and may lie below the page that the player comes from.
            EasyFunction.TryCloseView<BossMainUI>();
            ChallengeControl.I.EnterBossMainUI(GetTargetItemId(args));
        },
        [UIEnum.BossRewardUI] = static _ => ChallengeControl.I.EnterBossReward(),
        [UIEnum.EndlessMainUI] = OpenEndlessScreen,
        [UIEnum.EndlessModeInfoUI] = OpenEndlessScreen,
        [UIEnum.EndlessRewardUI] = OpenEndlessScreen,
        [UIEnum.NewInfinityUI] = static _ => ShowAbovePage<ChallengeUI>(static () => Show<NIMissionUI>()),
        [UIEnum.NIPassRewardUI] = static _ => Show<NIPassRewardUI>(),
        [UIEnum.InfinityMode] = static _ => Show<InfinityModelUI>(),
        [UIEnum.ResourceChallengeUI] = static _ => Show<ResourceChallengeUI>(),

        [UIEnum.BetaModeUI] = static _ => Show<BetaModeUI>(),
        [UIEnum.SurPvp] = static _ => Show<BetaModeUI>(),
        [UIEnum.PvpMainUI] = static _ => ShowAbovePage<BetaModeUI>(PvpMatchControl.I.EnterPvp),
        [UIEnum.ExploreUI] = static _ => ChallengeControl.I.EnterExploreMainUI(isFromHome: true),
        [UIEnum.CarryStore] = static _ => Show<ExploreUI>()?.ShowCarryStore(),
        [UIEnum.FuelObtain] = static _ => Show<EnergyObtainUI>(1),
    };

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>Opens a screen. If the number belongs to no screen, logs that and does nothing.</summary>
    /// <param name="args">First the <see cref="UIEnum"/>, then the arguments of the screen.</param>
    public static void Open(object?[] args)
    {
        if (ScreenOpeners.TryGetValue((UIEnum)args[0]!, out var open))
            open(args);
        else
            Log.Error($"There is no home screen {args[0]}, so nothing opens.");
    }

    /// <summary>Returns whether the player has to leave the present screen for another one. Only the rewards for a rest open over any screen.</summary>
    public static bool RequiresLeavingCurrentScreen(UIEnum screen) => screen != UIEnum.HangupUI;

    /// <summary>A text that tells the player which mission unlocks the screen.</summary>
    public static string GetLockReason(UIEnum screen)
        => LangText.GetFormat("ChallengeLock", PlayDataManager.FormatMissionNumber(HomeControl.GetUIUnlock(screen)));

    private static T? Show<T>(params object?[] args) where T : BaseUI, new()
    {
        if (Find<T>() is { isInstance: true } window and IUIOrder open)
        {
            // Treats an open window as newly opened, so that the windows above it close and don't hide it.
            UIOrderManager.Instance.AddIn(open);
            // The page of voyages stays open for most windows. If it still hides this one, this window closes and opens anew above it.
            if (window.windowNum > 0 && Find<ExploreUI>()?.windowNum > window.windowNum)
                window.CloseSelf();
        }

        return UIModule.Show<T>(args);
    }

    private static void ShowAbovePage<T>(Action open) where T : BaseUI, new() => UpdateManager.Instance.StartRoutine(ShowPageThenOpen<T>(open));

    // A page closes the windows above it when it opens, so it has to be open before them.
    private static IEnumerator ShowPageThenOpen<T>(Action open) where T : BaseUI, new()
    {
        if (Show<T>() is { isInstance: false } page)
            yield return page.AwaitIEnumerator();
        if (Find<T>() is not null)
            open();
    }

    private static T? Find<T>() where T : BaseUI => UIModule.GetUI<T>();

    private static void ShowShop(SelectType page)
    {
        if (Show<ShopUI>(page) is not { isFinish: true } shop)
            return;
        shop.SetUIContent(page);
        EasyFunction.TryCloseView<RuleUI>();
    }

    private static void ShowDailyPacks(int page)
    {
        if (Show<DailyPackUI>(page) is { isInstance: true } window)
            window.Show(page);
    }

    // The item that the player is looking for; 0 for none.
    private static int GetTargetItemId(object?[] args) => args is [_, int item, ..] ? item : 0;

    private static void OpenStarRewards(object?[] args)
    {
        var item = GetTargetItemId(args);
        // Closes the window first, because an open one may show another planet.
        EasyFunction.TryCloseView<PassRewardUI>();
        if ((PlayDataManager.Instance.FindMissionWithClaimableReward(item) ?? PlayDataManager.Instance.FindMissionWithUnwonReward(item)) is { } mission)
            Show<PassRewardUI>(PlayDataManager.GetPlanetChapter(mission.id), PlayDataManager.GetMissionMode(mission.id), mission.id);
        else
            Show<PassRewardUI>(PlayDataManager.Instance.HasCanGetRwd());
    }

    private static void OpenBattlePreparation(object?[] args)
    {
        if (args is not [_, Mission mission, ..])
            return;
        HomeDataCenter.CurMission = mission;
        PlayDataManager.Instance.SetPlanetMissionID(PlayDataManager.GetPlanetChapter(mission.id), mission.id);
        Show<FightPrepareUI>(BattleMode.LevelMode);
    }
}
