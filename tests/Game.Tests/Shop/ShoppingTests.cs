using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ShoppingTests : IDisposable
{
    private const int Anvil = 50004, AnvilPlans = 5004;
    private const int AnvilWeek = 14;
    private const string Offers = "btn_libaoItem";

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
    [InlineData(typeof(PieceActiveUI), AnvilWeek)]
    [InlineData(typeof(PieceStoreUI))]
    [InlineData(typeof(PilotStoreUI))]
    public void AStoreShowsDiamondsAndReturnsAfterTheEnergyWindow(Type store, int activity = 0)
    {
        if (activity > 0)
            ActivitySystem.I.AddActiveInfo(activity);
        var window = FerroxEntry.GetModule<UIModule>().Open(store.Namespace!, store.Name, ActivitySystem.I.GetTargetActivityInfo(activity))!;
        Game.FrameUntil(() => window.isInstance);
        Game.Frame(40);
        var bar = WindowHands.Find<UserStateUI>()!;
        Assert.NotNull(Finger.FindTapPosition(bar.Get<KitCounter>("Huobi_diamond").Source.SceneObject));

        Game.Tap(bar.Get<KitCounter>("Huobi_energy").Source.SceneObject);
        Game.Press<EnergyObtainUI>("Btn_Close");
        Game.FrameUntil(() => UIOrderManager.Instance.IsTopCoveringWindow(store.FullName!));
    }

    [Fact]
    public void APlayerCanUseEveryPartOfTheShopInOneDay()
    {
        // With this number, a won mission is sure to bring a surprise gift.
        PlayDataControl.I.SetData(StrConst.LTGiftPackSpawnPrefix + 1, 1000);
        var last = HomeControl.GetUIUnlock(UIEnum.PilotShopUI);
        foreach (var mission in MissionDictionary.GetParamList()
            .Where(mission => mission.id <= last && PlayDataManager.GetMode(mission.id) == MissionMode.Normal))
            PlayDataManager.Instance.SetMissionPass(mission);
        Goals.Settle();
        Gold.Hold(1_000_000);
        Diamonds.Hold(10_000);
        player.Return();
        // Of all rewards that wait, only the gift for the login opens a window by itself.
        Game.Press<SevenDayLoginUI>("btn_exit");
        Game.Press<HomeMenuUI>("HomeMenuShop");
        var goods = StoreControl.I.GetGoodsOnSale()[1];
        Take(() => Find(Page("Content_DailySource"), "Content_DS")?.Transform.GetChild(2).SceneObject.GetComponent<Outlets>()!.Find("Btn_Buy"));
        Assert.Equal((1_000_000 - goods.goodsPrice, 1), (Held(Gold) - 2000, Held(goods.sTRItemID)));

        Game.Press<ShopUI>("T_Box");
        Pays(1800, () =>
        {
            Game.Press(() => Find(Page("Content_SupplyBox"), "Btn_LargeTen"));
            Game.Press<BoxRewardsUI>("Btn_Obtain");
            Game.FrameUntil(static () => WindowHands.Find<BoxRewardsUI>() is null);
        });

        Game.Press<ShopUI>("T_Pilot");
        Pays(0, () => Take(() => Find(Page("Content_Pilot"), "Btn_DrawOnce")));
        Pays(720, () => Take(() => Find(Page("Content_Pilot"), "Btn_DrawTen")));

        // The gifts that were taken fill two steps, whose rewards are taken by one press.
        Game.Press<ShopUI>("T_Diamond");
        Take(static () => Find(Page("Panel"), "Btn_FreeDiamond1"));
        GoHome();
        OpenOffer(UIEnum.DailyPackageUI);
        Take(static () => Find(WindowHands.Find<DailyPackUI>()?.Get("TopContent"), "GetBtn"));
        Assert.Equal((true, false), (DailyPackControl.I.IsGetPackStepRwd(2), DailyPackControl.I.CheckHasAbleObtain(DailyPackControl.VideoTrack)));
        Game.Press<DailyPackUI>("ReturnBtn");

        OpenOffer(UIEnum.LuckyDrawUI);
        Take(static () => WindowHands.Find<LuckyDrawUI>()?.Get("Btn_Free"));
        Game.Press<LuckyDrawUI>("Btn_Close");

        Game.Press<HomeMenuUI>("HomeMenuShip");
        Game.FrameUntil(static () => WindowHands.Find<ShipCustomUI>()?.Unit is not null);
        while (WindowHands.Find<ShipCustomUI>()!.Unit!.Id != Anvil)
            Game.Press<ShipCustomUI>("btnNextShip");
        var plans = Held(AnvilPlans);
        Game.Press<ShipCustomUI>("btnUnLock");
        Pays(320, () => Take(static () => WindowHands.Find<ConPackUI>()?.Get("ContentPanel").GetComponentInChildren<ConPackContent>()?.Buy.SceneObject));
        Assert.Equal(plans + 12, Held(AnvilPlans));

        GoHome();
        OpenOffer(UIEnum.PieceStoreUI);
        Pays(
            ProductControl.I.GetPrice(PieceStoreControl.I.WeekCardProductId)!.Value.Num,
            () => Take(static () => WindowHands.Find<PieceStoreUI>()?.Get("Btn_WeekCard")));
        player.Return(TimeSpan.FromDays(3));
        Assert.Equal(3, TempDataManager.Instance.GetUserMailData().Count);
        Assert.Empty(Game.Errors);
    }

    private static int Held(int item) => UserItemControl.I.GetItemNum(item);

    private static SceneObject? Page(string page) => WindowHands.Find<ShopUI>()?.Get(page);

    private static SceneObject? Find(SceneObject? part, string outlet) => part?.GetComponent<IUIoutlet>()!.GetObjectsByName().GetValueOrDefault(outlet);

    private static void Pays(int diamonds, Action buy)
    {
        var before = Held(Diamonds);
        buy();
        Assert.Equal(diamonds, before - Held(Diamonds));
    }

    private void GoHome()
    {
        Game.Press<HomeMenuUI>("HomeMenuMission");
        Game.FrameUntil(static () => WindowHands.Find<ShopUI>() is null && WindowHands.Find<ShipCustomUI>() is null);
        // Waits, because the groups of entries close once more when the missions appear.
        Game.Frame(60);
    }

    private void OpenOffer(UIEnum screen)
    {
        Game.OpenGroup(Offers);
        Game.Press(() => WindowHands.Find<UserStateUI>()!.Get("packContent").GetComponentsInChildren<HomeEntry>(includeInactive: true)
            .Find(entry => entry.Screen == screen)!.SceneObject);
    }

    private void Take(Func<SceneObject?> button)
    {
        Game.Press(button);
        Game.TakeRewards();
    }
}
