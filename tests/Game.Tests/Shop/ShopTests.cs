/*
 * Plays the game's shop through its real windows and checks what the player owns, sees and may
 * still claim afterwards. Each test wins enough missions to unlock the pages it needs, opens the
 * shop through WinMissionsAndOpenShop, and then mixes taps with direct calls to the controls
 * behind the windows. The controls and windows are reached through static accessors, so they share
 * the state of the one PlayerRun that a test owns. Many steps build on earlier ones in the same
 * test, such as counters, stock and the moved clock, so their order matters. Waits between steps
 * let windows open and close before they are searched.
 */
using System.Globalization;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

/// <summary>
/// xUnit creates a new instance for each test case, so each one starts with its own PlayerRun, and
/// Dispose ends it.
/// </summary>
public sealed class ShopTests : IDisposable
{
    private const int ShopUnlockMissionId = 1002;
    private const int BoxesUnlockMissionId = 1005;
    private const int VideoTicketItemId = 1004;
    private const int MasterKeyItemId = 1064;

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Utc), static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    private static UserItemControl UserItemControl => UserItemControl.I;

    private static DailyDataControl DailyDataControl => DailyDataControl.I;

    private static StoreControl StoreControl => StoreControl.I;

    private static ShopUI ShopWindow => WindowActions.FindWindow<ShopUI>()!;

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Fact]
    public void GoodsOfTheDayAreSoldOnceAndChangeAfterTwelveHours()
    {
        WinMissionsAndOpenShop(ShopUnlockMissionId);
        // Gives only the difference, so the player holds exactly 100,000 gold whatever the
        // missions have paid, and the price can be checked as an exact amount.
        Gold.GiveToPlayer(100_000 - UserItemControl.GetItemNum(Gold));
        var before = StoreControl.GetOrChooseDailyGoods();
        Assert.Equal([1003, Gold, Gold, Gold, Diamonds, Diamonds], before.Select(static goods => goods.purchaseType));
        var bought = before[1];

        Game.Tap(FindOutlet(GetGoodsCell(1), "Btn_Buy"));
        // Submits the same button again before the rewards are taken. If that sold the goods
        // twice, the price would be missing twice from the gold and the item count would not be 1.
        FindOutlet(GetGoodsCell(1), "Btn_Buy").GetComponent<Button>()!.OnSubmit();
        Game.TakeRewards();
        Assert.Equal((100_000 - bought.goodsPrice, 1), (UserItemControl.GetItemNum(Gold), UserItemControl.GetItemNum(bought.sTRItemID)));
        // The sold state of the cell is checked only after the reward window has gone.
        Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is null);
        Assert.False(FindOutlet(GetGoodsCell(1), "Btn_Buy").ActiveSelf);

        player.CloseAndRestart(TimeSpan.FromHours(1));
        Assert.Equal(before.Select(static goods => goods.id), StoreControl.GetOrChooseDailyGoods().Select(static goods => goods.id));
        // A goodsState of 1 means that the goods can still be bought, and 0 that they are sold.
        // Only place 1 was bought, and the sale must survive the restart.
        Assert.Equal([1, 0, 1, 1, 1, 1], StoreControl.GetOrChooseDailyGoods().Select(static goods => goods.goodsState));

        player.CloseAndRestart(TimeSpan.FromDays(30));
        Assert.All(StoreControl.GetOrChooseDailyGoods(), static goods => Assert.Equal(1, goods.goodsState));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void TheShopBadgeCountsThePrivilegeUntilItsPageIsUnlocked()
    {
        WinMissionsAndOpenShop(ShopUnlockMissionId);
        Diamonds.GiveToPlayer(1000);
        // The search includes inactive objects, so it finds the badge even while it is hidden. The
        // same object is read again after each step below.
        var badge = ShopWindow.Get("T_Diamond").GetComponentInChildren<KitBadge>(includeInactive: true)!;
        // The badge counts the free diamonds.
        Assert.Equal("1", badge.Content);
        PurchaseSimulator.Buy(DailyPackControl.Privilege!.pID);
        // One for the free diamonds and one for the privilege's reward that now waits. Taking that
        // reward brings the count back to 1.
        Assert.Equal("2", badge.Content);
        DailyPackControl.I.ObtainPlatinumPrivilege(DailyPackControl.Privilege);
        Assert.Equal("1", badge.Content);

        DailyPackControl.I.SetPPRewardState();
        // Passing this mission unlocks the privilege's own page. From then on the shop's trigger
        // counts just the free diamonds, and the privilege's trigger counts its reward, hence 1
        // and 1 instead of 2 on one badge.
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.DP_VIP))!);
        Assert.Equal((1, 1), (new RedDotTrigger_Shop_DiamondFree().GetBadgeCount(null), new RedDotTrigger_PlatinumPrivilege().GetBadgeCount(null)));
    }

    [Fact]
    public void OpeningAShopPageClosesTheWindowsOnTop()
    {
        WinMissionsAndOpenShop(BoxesUnlockMissionId);
        var windows = FerroxEntry.GetModule<UIModule>();
        foreach (var page in (UIEnum[])[UIEnum.SupplyBoxUI, UIEnum.DiamondShopUI])
        {
            windows.Show<RuleUI>((int)SupplyType.Ultimate);
            windows.Show<BuyTipUI>(MasterKeyItemId, null, 1, 1);
            // Both windows must really be open first. Otherwise the wait for their closing could
            // succeed at once and prove nothing.
            Game.RunUntil(static () => WindowActions.FindWindow<RuleUI>() is not null && WindowActions.FindWindow<BuyTipUI>() is not null);
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, page);
            Game.RunUntil(AreOtherWindowsClosed);
        }

        // The loop ends with the diamond page, so that is the page the shop must still show.
        Assert.Equal(SelectType.DiamondStore, ShopWindow.CurrentType);
        Assert.Empty(Game.Errors);

        static bool AreOtherWindowsClosed() => WindowActions.FindWindow<RuleUI>() is null && WindowActions.FindWindow<BuyTipUI>() is null;
    }

    [Fact]
    public void SupplyBoxesAreFreeAtFirstAndThenCostKeysOrDiamonds()
    {
        player.CloseAndRestart(TimeSpan.FromHours(31));
        WinMissionsAndOpenShop(BoxesUnlockMissionId);
        Game.Tap(ShopWindow.Get("T_Box"));
        var diamonds = UserItemControl.GetItemNum(Diamonds);

        // The first large and middle boxes are free and hold four pieces each. The unchanged
        // diamond count is checked further down, together with the small box.
        Assert.Equal(4, OpenBoxAndCountRewards("Btn_Large"));
        Assert.Equal(4, OpenBoxAndCountRewards("Btn_Middle"));
        // The small box shows its two pieces in UniversalRewardUI and not in BoxRewardsUI, so
        // OpenBoxAndCountRewards can't be used here.
        Game.Press(static () => FindOutlet(ShopWindow.Get("Content_SupplyBox"), "Btn_Small"));
        Game.RunUntil(static () => WindowActions.FindWindow<UniversalRewardUI>() is not null);
        Assert.Equal(
            (true, 2),
            (WindowActions.FindWindow<UniversalRewardUI>()!.IsSmall, TempDataManager.Instance.GetMyTempPackages().Sum(static package => package.mItemNum)));
        Game.TakeRewards();
        Assert.Equal(
            (diamonds, false, false, false, 4),
            (UserItemControl.GetItemNum(Diamonds), StoreControl.IsBoxFree(SupplyType.Ultimate), StoreControl.IsBoxFree(SupplyType.Advanced),
                StoreControl.IsBoxFree(SupplyType.Free), DailyDataControl.GetData(StrConst.SmallBoxLeftNum)));
        // The small box has to wait before it is free again, so even a call that reports a watched
        // video must leave the four remaining boxes untouched.
        StoreControl.OpenAdSupplyBox(isWatched: true);
        Assert.Equal(4, DailyDataControl.GetData(StrConst.SmallBoxLeftNum));

        // Nine keys don't pay for ten boxes, so the boxes cost diamonds. One box was opened before, so the ninth of these is the tenth in all, which holds
        // ten pieces of one ship.
        Diamonds.GiveToPlayer(1800 - diamonds);
        // Both kinds of box now take the same key, so the keys that the large boxes leave over can
        // pay for the middle ones.
        SupplyInfoDictionary.GetParam((int)SupplyType.Ultimate)!.KeyId = SupplyInfoDictionary.GetParam((int)SupplyType.Advanced)!.KeyId = MasterKeyItemId;
        MasterKeyItemId.GiveToPlayer(9);
        // Nine of the ten boxes hold four pieces each, which makes 36. The box that is the tenth
        // in all holds three ordinary pieces and the ten ship pieces, so the sum is 49.
        Assert.Equal(9 * 4 + 3 + 10, OpenBoxAndCountRewards("Btn_LargeTen"));
        // Ten boxes cost all 1800 diamonds and no key: keys and diamonds are not mixed in one
        // payment.
        Assert.Equal((0, 9), (UserItemControl.GetItemNum(Diamonds), UserItemControl.GetItemNum(MasterKeyItemId)));
        // The tenth key completes the price, so the ten middle boxes open without any diamonds.
        // The counter then shows 11, the free box from the start and these ten.
        MasterKeyItemId.GiveToPlayer(1);
        OpenBoxAndCountRewards("Btn_MiddleTen");
        Assert.Equal(
            (0, 0, 11),
            (UserItemControl.GetItemNum(Diamonds), UserItemControl.GetItemNum(MasterKeyItemId), PlayDataControl.I.GetData(StrConst.SupplyCountMiddle)));

        // Eleven minutes are enough for the next small box, but not for the next large one.
        player.CloseAndRestart(TimeSpan.FromMinutes(11));
        Assert.Equal((true, false), (StoreControl.IsBoxFree(SupplyType.Free), StoreControl.IsBoxFree(SupplyType.Ultimate)));
        // After thirty days the large box is free again and the small ones are back to five for
        // the day.
        player.CloseAndRestart(TimeSpan.FromDays(30));
        Assert.Equal((true, 5), (StoreControl.IsBoxFree(SupplyType.Ultimate), DailyDataControl.GetData(StrConst.SmallBoxLeftNum)));
        Assert.Empty(Game.Errors);
    }

    [Theory]
    [InlineData(true, 1, 1500, 1)]
    [InlineData(false, 3, 2500, 5)]
    public void FreeDiamondsAndGoldAreLimitedPerDay(bool isWithoutVideos, int pressesForGold, int wonGold, int pressesForDiamonds)
    {
        // A ticket works like a video: each press brings one gift.
        Game.Platform.Answers["getRemoveAdsState"] = isWithoutVideos ? 1 : 0;
        // Eight tickets are exactly enough for the second case, with three presses for gold and
        // five for diamonds.
        VideoTicketItemId.GiveToPlayer(8);
        // From the hundredth gift on, a gift brings more gold. But a press must bring what the button has promised.
        PlayDataControl.I.SetData(nameof(PlayEvent.A_AD_Watch), 99);
        WinMissionsAndOpenShop(ShopUnlockMissionId);
        // Only the missions up to 1002 are won, and the boxes need 1005, so their tab stays
        // hidden.
        Assert.False(ShopWindow.Get("T_Box").ActiveSelf);
        var daily = ShopWindow.Get("T_DailySource").GetComponentInChildren<KitBadge>(includeInactive: true)!;
        // An empty badge can't be parsed and leaves 0 in free, which the check below treats like
        // 1: in both cases the badge must end up empty.
        _ = int.TryParse(daily.Content, CultureInfo.InvariantCulture, out var free);
        var (gold, diamonds) = (UserItemControl.GetItemNum(Gold), UserItemControl.GetItemNum(Diamonds));
        for (var press = 0; press < pressesForGold; press++)
            PressAndTakeRewards(static () => FindOutlet(GetGoodsCell(0, "Content_Gold"), "Btn_Ad"));
        Assert.Equal(free < 2 ? "" : $"{free - 1}", daily.Content);
        // A single press brings three gifts at the promised 500 each, 1500 in all. With separate
        // presses the first still brings 500, and the two after the hundredth gift bring the other
        // 2000.
        Assert.Equal((gold + wonGold, false), (UserItemControl.GetItemNum(Gold), FindOutlet(GetGoodsCell(0, "Content_Gold"), "Btn_Ad").ActiveSelf));

        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.DiamondShopUI);
        // The button shows what one press brings: all 30 diamonds at once, or 6 for each of five
        // presses.
        Assert.Equal($"{30 / pressesForDiamonds}", FindOutlet(ShopWindow.Get("Panel"), "Img_Diamond").GetComponent<KitCell>()!.CountText);
        for (var press = 0; press < pressesForDiamonds; press++)
            PressAndTakeRewards(static () => FindOutlet(ShopWindow.Get("Panel"), "Btn_FreeDiamond1"));
        // Claims once more after the daily limit is reached. Neither the 30 diamonds nor the
        // counter may grow. The counter rises by 8 in both cases, because one press without videos
        // counts for all the gifts it brings.
        StoreControl.ClaimFreeDiamonds(isWatched: true);
        Assert.Equal((diamonds + 30, 99 + 8), (UserItemControl.GetItemNum(Diamonds), PlayDataControl.I.GetData(nameof(PlayEvent.A_AD_Watch))));
        Assert.False(ShopWindow.Get("T_Diamond").GetComponentInChildren<KitBadge>(includeInactive: true)!.SceneObject.ActiveSelf);

        // If the game sells nothing for diamonds, the shop has fewer tabs, and all of them open.
        ConfigMgr.Instance.constSettingConfig.DiamondShopSwitch = 0;
        // Runs the whole helper again, because it closes the windows and opens the shop anew after
        // the switch has changed.
        WinMissionsAndOpenShop(ShopUnlockMissionId);
        Game.Tap(ShopWindow.Get("T_SupplyBox_NoPay"));
        Assert.Equal((SelectType.SupplyBox, false), (ShopWindow.CurrentType, ShopWindow.Get("T_Diamond").ActiveInHierarchy));
        Assert.Empty(Game.Errors);
    }

    private static SceneObject FindOutlet(SceneObject part, string outlet) => part.GetComponent<Outlets>()!.Find(outlet)!;

    // The first child is the template from which all goods are copied.
    private static SceneObject GetGoodsCell(int place, string list = "Content_DS")
        => FindOutlet(ShopWindow.Get("Content_DailySource"), list).Transform.GetChild(place + 1).SceneObject;

    /// <summary>
    /// Takes a function instead of an object, so the button is looked up for each press and not
    /// once in advance.
    /// </summary>
    private void PressAndTakeRewards(Func<SceneObject> button)
    {
        Game.Press(button);
        Game.TakeRewards();
    }

    /// <summary>
    /// Returns the number of pieces in the opened boxes, not the number of packages. It first waits
    /// until the reward window of an earlier box has closed.
    /// </summary>
    private int OpenBoxAndCountRewards(string button)
    {
        Game.RunUntil(static () => WindowActions.FindWindow<BoxRewardsUI>() is null);
        Game.RunFrames(30);
        Game.Tap(FindOutlet(ShopWindow.Get("Content_SupplyBox"), button));
        // The second half of a double tap, which must not open more boxes.
        FindOutlet(ShopWindow.Get("Content_SupplyBox"), button).GetComponent<Button>()?.OnSubmit();
        // The pieces must be counted before Btn_Obtain is pressed, as they wait in the temporary
        // packages only until then.
        var count = TempDataManager.Instance.GetMyTempPackages().Sum(static package => package.mItemNum);
        Game.Press<BoxRewardsUI>("Btn_Obtain");
        return count;
    }

    /// <summary>
    /// Wins the missions from 1001 up to and including the given one, and leaves the shop open and
    /// ready for taps. The ids in this range must all exist. It can be called again in the same
    /// test.
    /// </summary>
    private void WinMissionsAndOpenShop(int won)
    {
        for (var mission = 1001; mission <= won; mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        // Waits for the windows that open by themselves at home, and closes them.
        Game.RunFrames(120);
        UIOrderManager.Instance.CloseAll();
        Game.RunFrames(60);
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.ShopUI);
        // Waits until the window reports that it is finished, and not just until it exists,
        // because the tests search its parts right away.
        Game.RunUntil(static () => WindowActions.FindWindow<ShopUI>() is { isFinish: true });
        Game.RunFrames(60);
    }
}
