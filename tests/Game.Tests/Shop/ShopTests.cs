using System.Globalization;
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ShopTests : IDisposable
{
    private const int OpensTheShop = 1002;
    private const int OpensTheBoxes = 1005;
    private const int VideoTicket = 1004;
    private const int MasterKey = 1064;

    // As on a desktop, the player gets the rewards for videos without watching any.
    private readonly PlayerRun player = new(new DateTime(2026, 3, 2, 10, 0, 0, DateTimeKind.Utc), static () =>
    {
        var platform = (TestPlatform)NativeBridge.Current;
        (platform.Answers["isShowVideoStatic"], platform.Answers["getRemoveAdsState"]) = (true, 1);
    });

    private static UserItemControl Bag => UserItemControl.I;

    private static DailyDataControl Today => DailyDataControl.I;

    private static StoreControl Store => StoreControl.I;

    private static ShopUI Shop => WindowHands.Find<ShopUI>()!;

    private GameRun Game => player.Game;

    public void Dispose() => player.Dispose();

    [Fact]
    public void GoodsOfTheDayAreSoldOnceAndChangeAfterTwelveHours()
    {
        OpenShop(OpensTheShop);
        Gold.Hold(100_000 - Bag.GetItemNum(Gold));
        var before = Store.GetGoodsOnSale();
        Assert.Equal([1003, Gold, Gold, Gold, Diamonds, Diamonds], before.Select(static goods => goods.purchaseType));
        var bought = before[1];

        Game.Tap(Find(GoodsAt(1), "Btn_Buy"));
        Find(GoodsAt(1), "Btn_Buy").GetComponent<Button>()!.OnSubmit();
        Game.TakeRewards();
        Assert.Equal((100_000 - bought.goodsPrice, 1), (Bag.GetItemNum(Gold), Bag.GetItemNum(bought.sTRItemID)));
        Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is null);
        Assert.False(Find(GoodsAt(1), "Btn_Buy").ActiveSelf);

        player.Return(TimeSpan.FromHours(1));
        Assert.Equal(before.Select(static goods => goods.id), Store.GetGoodsOnSale().Select(static goods => goods.id));
        Assert.Equal([1, 0, 1, 1, 1, 1], Store.GetGoodsOnSale().Select(static goods => goods.goodsState));

        player.Return(TimeSpan.FromDays(30));
        Assert.All(Store.GetGoodsOnSale(), static goods => Assert.Equal(1, goods.goodsState));
        Assert.Empty(Game.Errors);
    }

    [Fact]
    public void TheShopBadgeCountsThePrivilegeUntilItsPageIsUnlocked()
    {
        OpenShop(OpensTheShop);
        Diamonds.Hold(1000);
        var badge = Shop.Get("T_Diamond").GetComponentInChildren<KitBadge>(includeInactive: true)!;
        // The badge counts the free diamonds.
        Assert.Equal("1", badge.Content);
        PriceButton.Press(DailyPackControl.Privilege!.pID);
        Assert.Equal("2", badge.Content);
        DailyPackControl.I.ObtainPlatinumPrivilege(DailyPackControl.Privilege);
        Assert.Equal("1", badge.Content);

        DailyPackControl.I.SetPPRewardState();
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.DP_VIP))!);
        Assert.Equal((1, 1), (new RedDotTrigger_Shop_DiamondFree().GetBadgeCount(null), new RedDotTrigger_PlatinumPrivilege().GetBadgeCount(null)));
    }

    [Fact]
    public void OpeningAShopPageClosesTheWindowsOnTop()
    {
        OpenShop(OpensTheBoxes);
        var windows = FerroxEntry.GetModule<UIModule>();
        foreach (var page in (UIEnum[])[UIEnum.SupplyBoxUI, UIEnum.DiamondShopUI])
        {
            windows.Show<RuleUI>((int)SupplyType.Ultimate);
            windows.Show<BuyTipUI>(MasterKey, null, 1, 1);
            Game.FrameUntil(static () => WindowHands.Find<RuleUI>() is not null && WindowHands.Find<BuyTipUI>() is not null);
            MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, page);
            Game.FrameUntil(IsFree);
        }

        Assert.Equal(SelectType.DiamondStore, Shop.CurrentType);
        Assert.Empty(Game.Errors);

        static bool IsFree() => WindowHands.Find<RuleUI>() is null && WindowHands.Find<BuyTipUI>() is null;
    }

    [Fact]
    public void SupplyBoxesAreFreeAtFirstAndThenCostKeysOrDiamonds()
    {
        player.Return(TimeSpan.FromHours(31));
        OpenShop(OpensTheBoxes);
        Game.Tap(Shop.Get("T_Box"));
        var diamonds = Bag.GetItemNum(Diamonds);

        Assert.Equal(4, Open("Btn_Large"));
        Assert.Equal(4, Open("Btn_Middle"));
        Game.Press(static () => Find(Shop.Get("Content_SupplyBox"), "Btn_Small"));
        Game.FrameUntil(static () => WindowHands.Find<UniversalRewardUI>() is not null);
        Assert.Equal(
            (true, 2),
            (WindowHands.Find<UniversalRewardUI>()!.IsSmall, TempDataManager.Instance.GetMyTempPackages().Sum(static package => package.mItemNum)));
        Game.TakeRewards();
        Assert.Equal(
            (diamonds, false, false, false, 4),
            (Bag.GetItemNum(Diamonds), Store.IsBoxFree(SupplyType.Ultimate), Store.IsBoxFree(SupplyType.Advanced),
                Store.IsBoxFree(SupplyType.Free), Today.GetData(StrConst.SmallBoxLeftNum)));
        Store.OpenAdSupplyBox(isWatched: true);
        Assert.Equal(4, Today.GetData(StrConst.SmallBoxLeftNum));

        // Nine keys don't pay for ten boxes, so the boxes cost diamonds. One box was opened before, so the ninth of these is the tenth in all, which holds
        // ten pieces of one ship.
        Diamonds.Hold(1800 - diamonds);
        SupplyInfoDictionary.GetParam((int)SupplyType.Ultimate)!.KeyId = SupplyInfoDictionary.GetParam((int)SupplyType.Advanced)!.KeyId = MasterKey;
        MasterKey.Hold(9);
        Assert.Equal(9 * 4 + 3 + 10, Open("Btn_LargeTen"));
        Assert.Equal((0, 9), (Bag.GetItemNum(Diamonds), Bag.GetItemNum(MasterKey)));
        MasterKey.Hold(1);
        Open("Btn_MiddleTen");
        Assert.Equal((0, 0, 11), (Bag.GetItemNum(Diamonds), Bag.GetItemNum(MasterKey), PlayDataControl.I.GetData(StrConst.SupplyCountMiddle)));

        player.Return(TimeSpan.FromMinutes(11));
        Assert.Equal((true, false), (Store.IsBoxFree(SupplyType.Free), Store.IsBoxFree(SupplyType.Ultimate)));
        player.Return(TimeSpan.FromDays(30));
        Assert.Equal((true, 5), (Store.IsBoxFree(SupplyType.Ultimate), Today.GetData(StrConst.SmallBoxLeftNum)));
        Assert.Empty(Game.Errors);
    }

    [Theory]
    [InlineData(true, 1, 1500, 1)]
    [InlineData(false, 3, 2500, 5)]
    public void FreeDiamondsAndGoldAreLimitedPerDay(bool isWithoutVideos, int pressesForGold, int wonGold, int pressesForDiamonds)
    {
        // A ticket works like a video: each press brings one gift.
        Game.Platform.Answers["getRemoveAdsState"] = isWithoutVideos ? 1 : 0;
        VideoTicket.Hold(8);
        // From the hundredth gift on, a gift brings more gold. But a press must bring what the button has promised.
        PlayDataControl.I.SetData(nameof(PlayEvent.A_AD_Watch), 99);
        OpenShop(OpensTheShop);
        Assert.False(Shop.Get("T_Box").ActiveSelf);
        var daily = Shop.Get("T_DailySource").GetComponentInChildren<KitBadge>(includeInactive: true)!;
        _ = int.TryParse(daily.Content, CultureInfo.InvariantCulture, out var free);
        var (gold, diamonds) = (Bag.GetItemNum(Gold), Bag.GetItemNum(Diamonds));
        for (var press = 0; press < pressesForGold; press++)
            Take(static () => Find(GoodsAt(0, "Content_Gold"), "Btn_Ad"));
        Assert.Equal(free < 2 ? "" : $"{free - 1}", daily.Content);
        Assert.Equal((gold + wonGold, false), (Bag.GetItemNum(Gold), Find(GoodsAt(0, "Content_Gold"), "Btn_Ad").ActiveSelf));

        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.DiamondShopUI);
        Assert.Equal($"{30 / pressesForDiamonds}", Find(Shop.Get("Panel"), "Img_Diamond").GetComponent<KitCell>()!.Count);
        for (var press = 0; press < pressesForDiamonds; press++)
            Take(static () => Find(Shop.Get("Panel"), "Btn_FreeDiamond1"));
        Store.TakeFreeDiamonds(isWatched: true);
        Assert.Equal((diamonds + 30, 99 + 8), (Bag.GetItemNum(Diamonds), PlayDataControl.I.GetData(nameof(PlayEvent.A_AD_Watch))));
        Assert.False(Shop.Get("T_Diamond").GetComponentInChildren<KitBadge>(includeInactive: true)!.SceneObject.ActiveSelf);

        // If the game sells nothing for diamonds, the shop has fewer tabs, and all of them open.
        ConfigMgr.Instance.constSettingConfig.DiamondShopSwitch = 0;
        OpenShop(OpensTheShop);
        Game.Tap(Shop.Get("T_SupplyBox_NoPay"));
        Assert.Equal((SelectType.SupplyBox, false), (Shop.CurrentType, Shop.Get("T_Diamond").ActiveInHierarchy));
        Assert.Empty(Game.Errors);
    }

    private static SceneObject Find(SceneObject part, string outlet) => part.GetComponent<Outlets>()!.Find(outlet)!;

    // The first child is the template from which all goods are copied.
    private static SceneObject GoodsAt(int place, string list = "Content_DS")
        => Find(Shop.Get("Content_DailySource"), list).Transform.GetChild(place + 1).SceneObject;

    private void Take(Func<SceneObject> button)
    {
        Game.Press(button);
        Game.TakeRewards();
    }

    private int Open(string button)
    {
        Game.FrameUntil(static () => WindowHands.Find<BoxRewardsUI>() is null);
        Game.Frame(30);
        Game.Tap(Find(Shop.Get("Content_SupplyBox"), button));
        // The second half of a double tap, which must not open more boxes.
        Find(Shop.Get("Content_SupplyBox"), button).GetComponent<Button>()?.OnSubmit();
        var count = TempDataManager.Instance.GetMyTempPackages().Sum(static package => package.mItemNum);
        Game.Press<BoxRewardsUI>("Btn_Obtain");
        return count;
    }

    private void OpenShop(int won)
    {
        for (var mission = 1001; mission <= won; mission++)
            PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(mission)!);
        // Waits for the windows that open by themselves at home, and closes them.
        Game.Frame(120);
        UIOrderManager.Instance.CloseAll();
        Game.Frame(60);
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, UIEnum.ShopUI);
        Game.FrameUntil(static () => WindowHands.Find<ShopUI>() is { isFinish: true });
        Game.Frame(60);
    }
}
