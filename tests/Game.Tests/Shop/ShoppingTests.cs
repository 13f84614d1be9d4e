/*
 * Walks through the stores as a player would, from the home screen and by presses, and checks the
 * price of each purchase by the diamonds that are missing afterwards. One test opens single stores
 * and checks that they come back after the energy window. The other is one long day in which each
 * step starts from the screen and the possessions that the previous one left. The helpers at the
 * end find parts of windows that may not be open yet, return to the home screen between offers and
 * measure costs.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>
/// A new PlayerRun is made for each test case, so the four stores of the theory don't influence one
/// another.
/// </summary>
public sealed class ShoppingTests : IDisposable
{
    private const int AnvilShipId = 50004, AnvilPlansItemId = 5004;
    private const int AnvilActivityId = 14;
    private const string OffersGroupName = "btn_libaoItem";

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(new DateTime(2026, 3, 3, 10, 0, 0, DateTimeKind.Utc), static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(typeof(DailyPackUI))]
    [InlineData(typeof(PieceActiveUI), AnvilActivityId)]
    [InlineData(typeof(PieceStoreUI))]
    [InlineData(typeof(PilotStoreUI))]
    public void AStoreShowsDiamondsAndReturnsAfterTheEnergyWindow(Type store, int activity = 0)
    {
        // An activity of 0 means that the store needs none. Only the store for pieces of a ship on
        // offer needs its activity to be running before it opens.
        if (activity > 0)
            ActivitySystem.I.AddActiveInfo(activity);
        var window = FerroxEntry.GetModule<UIModule>().Open(store.Namespace!, store.Name, ActivitySystem.I.GetTargetActivityInfo(activity))!;
        Game.RunUntil(() => window.isInstance);
        Game.RunFrames(40);
        var bar = WindowActions.FindWindow<UserStateUI>()!;
        // A position is found only if a tap can reach the button, so this shows that the store
        // doesn't cover the diamonds in the bar.
        Assert.NotNull(TapHitTest.FindTapPosition(bar.Get<KitCounter>("Huobi_diamond").SourceButton.SceneObject));

        Game.Tap(bar.Get<KitCounter>("Huobi_energy").SourceButton.SceneObject);
        Game.Press<EnergyObtainUI>("Btn_Close");
        // After the energy window closes, the store itself must be on top again, and not the home
        // screen.
        Game.RunUntil(() => UIOrderManager.Instance.IsTopCoveringWindow(store.FullName!));
    }

    [Fact]
    public void APlayerCanUseEveryPartOfTheShopInOneDay()
    {
        // With this number, a won mission is sure to bring a surprise gift.
        PlayDataControl.I.SetData(StrConst.LTGiftPackSpawnPrefix + 1, 1000);
        // The mission that unlocks the pilot shop is the upper limit, so the missions won below
        // are enough to reach that page.
        var last = HomeControl.GetUIUnlock(UIEnum.PilotShopUI);
        foreach (var mission in MissionDictionary.GetParamList()
            .Where(mission => mission.id <= last && PlayDataManager.GetMissionMode(mission.id) == MissionMode.Normal))
            PlayDataManager.Instance.SetMissionPass(mission);
        // Settles the rewards for the goals that the won missions have reached, so that they don't
        // get in the way after the restart.
        ReachedGoals.MarkRewardsAsTaken();
        Gold.GiveToPlayer(1_000_000);
        Diamonds.GiveToPlayer(10_000);
        player.CloseAndRestart();
        // Of all rewards that wait, only the gift for the login opens a window by itself.
        Game.Press<SevenDayLoginUI>("btn_exit");
        Game.Press<HomeMenuUI>("HomeMenuShop");
        var goods = StoreControl.I.GetOrChooseDailyGoods()[1];
        PressAndTakeRewards(() =>
        {
            // Child 0 is the template, so child 2 is the cell for the goods at index 1, the same
            // ones whose price is checked below.
            var cell = FindOutlet(FindPage("Content_DailySource"), "Content_DS")?.Transform.GetChild(2).SceneObject;
            return cell?.GetComponent<Outlets>()!.Find("Btn_Buy");
        });
        // The player holds 2000 gold besides the million given above. It is taken off so that only
        // the price remains as the difference.
        Assert.Equal((1_000_000 - goods.goodsPrice, 1), (GetOwnedCount(Gold) - 2000, GetOwnedCount(goods.sTRItemID)));

        Game.Press<ShopUI>("T_Box");
        // AssertCosts reads the diamonds again as soon as this action returns, so the action also
        // takes the rewards and waits for their window to close.
        AssertCosts(1800, () =>
        {
            Game.Press(() => FindOutlet(FindPage("Content_SupplyBox"), "Btn_LargeTen"));
            Game.Press<BoxRewardsUI>("Btn_Obtain");
            Game.RunUntil(static () => WindowActions.FindWindow<BoxRewardsUI>() is null);
        });

        Game.Press<ShopUI>("T_Pilot");
        // The first single draw is free, while the ten draws after it cost 720 diamonds.
        AssertCosts(0, () => PressAndTakeRewards(() => FindOutlet(FindPage("Content_Pilot"), "Btn_DrawOnce")));
        AssertCosts(720, () => PressAndTakeRewards(() => FindOutlet(FindPage("Content_Pilot"), "Btn_DrawTen")));

        // The gifts that were taken fill two steps, whose rewards are taken by one press.
        Game.Press<ShopUI>("T_Diamond");
        PressAndTakeRewards(static () => FindOutlet(FindPage("Panel"), "Btn_FreeDiamond1"));
        GoHome();
        OpenOffer(UIEnum.DailyPackageUI);
        PressAndTakeRewards(static () => FindOutlet(WindowActions.FindWindow<DailyPackUI>()?.Get("TopContent"), "GetBtn"));
        // The second step is taken and nothing is left to obtain, so the single press took the
        // rewards of both steps.
        Assert.Equal((true, false), (DailyPackControl.I.IsGetPackStepRwd(2), DailyPackControl.I.CheckHasAbleObtain(DailyPackControl.VideoRewardTrack)));
        Game.Press<DailyPackUI>("ReturnBtn");

        OpenOffer(UIEnum.LuckyDrawUI);
        PressAndTakeRewards(static () => WindowActions.FindWindow<LuckyDrawUI>()?.Get("Btn_Free"));
        Game.Press<LuckyDrawUI>("Btn_Close");

        Game.Press<HomeMenuUI>("HomeMenuShip");
        Game.RunUntil(static () => WindowActions.FindWindow<ShipCustomUI>()?.SelectedUnit is not null);
        // Steps from ship to ship until the wanted one is selected, which is the only way out of
        // the loop. The wait above makes sure that a ship is selected at all.
        while (WindowActions.FindWindow<ShipCustomUI>()!.SelectedUnit!.Id != AnvilShipId)
            Game.Press<ShipCustomUI>("btnNextShip");
        var plans = GetOwnedCount(AnvilPlansItemId);
        // The player lacks the plans for this ship, so the button leads to an offer of 12 plans
        // for 320 diamonds.
        Game.Press<ShipCustomUI>("btnUnLock");
        AssertCosts(320, () => PressAndTakeRewards(
            static () => WindowActions.FindWindow<ConPackUI>()?.Get("ContentPanel").GetComponentInChildren<ConPackContent>()?.BuyButton.SceneObject));
        Assert.Equal(plans + 12, GetOwnedCount(AnvilPlansItemId));

        GoHome();
        OpenOffer(UIEnum.PieceStoreUI);
        // The expected price is read from the product before the purchase, so this step doesn't
        // depend on a fixed number.
        AssertCosts(
            ProductControl.I.GetPrice(PieceStoreControl.I.WeekCardProductId)!.Value.Num,
            () => PressAndTakeRewards(static () => WindowActions.FindWindow<PieceStoreUI>()?.Get("Btn_WeekCard")));
        player.CloseAndRestart(TimeSpan.FromDays(3));
        // One mail for each of the three days that have passed since the week card was bought.
        Assert.Equal(3, TempDataManager.Instance.GetUserMailData().Count);
        Assert.Empty(Game.Errors);
    }

    private static int GetOwnedCount(int item) => UserItemControl.I.GetItemNum(item);

    private static SceneObject? FindPage(string page) => WindowActions.FindWindow<ShopUI>()?.Get(page);

    /// <summary>
    /// Returns null if the part is missing or has no outlet of that name, so a button can be asked
    /// for before its page is open.
    /// </summary>
    private static SceneObject? FindOutlet(SceneObject? part, string outlet) => part?.GetComponent<IUIoutlet>()!.GetObjectsByName().GetValueOrDefault(outlet);

    /// <summary>
    /// Compares the diamonds before and after the action. Diamonds gained during the action would
    /// lower the measured cost, so the action must contain nothing but the purchase.
    /// </summary>
    private static void AssertCosts(int diamonds, Action buy)
    {
        var before = GetOwnedCount(Diamonds);
        buy();
        Assert.Equal(diamonds, before - GetOwnedCount(Diamonds));
    }

    /// <summary>
    /// Waits until both the shop and the ship window are gone, since it is called from either of
    /// them.
    /// </summary>
    private void GoHome()
    {
        Game.Press<HomeMenuUI>("HomeMenuMission");
        Game.RunUntil(static () => WindowActions.FindWindow<ShopUI>() is null && WindowActions.FindWindow<ShipCustomUI>() is null);
        // Waits, because the groups of entries close once more when the missions appear.
        Game.RunFrames(60);
    }

    /// <summary>
    /// The entry lies in a group that has to be opened first. It is then found by the screen it
    /// leads to, not by its name or place.
    /// </summary>
    private void OpenOffer(UIEnum screen)
    {
        Game.OpenEntryGroup(OffersGroupName);
        Game.Press(() => WindowActions.FindWindow<UserStateUI>()!.Get("packContent").GetComponentsInChildren<HomeEntry>(includeInactive: true)
            .Find(entry => entry.Screen == screen)!.SceneObject);
    }

    private void PressAndTakeRewards(Func<SceneObject?> button)
    {
        Game.Press(button);
        Game.TakeRewards();
    }
}
