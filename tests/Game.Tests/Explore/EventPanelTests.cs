using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class EventPanelTests : IDisposable
{
    private const int Ends = 990001;
    private const int Price = 100;

    private readonly PlayerRun player = new();

    // A pool with a single item, so that the reward is certain.
    private readonly DropPool pool = DropPoolDictionary.GetParamList().GroupBy(static row => row.poolid)
        .First(static rows => rows.Count() == 1
            && rows.First() is { jumpid: 0 } only
            && STRItemDictionary.GetParam(only.itemid)?.Type == STRItemType.ToName
            && only.itemid > Renown).First();

    public EventPanelTests()
    {
        TestRows.Put(EventOptionDictionary.Instance, $$"""{"id":{{Ends}},"Des":"Explore_Accept","action":[{"Key":12,"values":[]}]}""");
        TestRows.Put(ExploreCDRewardDictionary.Instance, $$"""{"id":990001,"groupid":99,"cdTime":60,"rewards":[{{pool.poolid}}]}""");
        Gold.Hold(10_000);
    }

    private static UIModule Windows => FerroxEntry.GetModule<UIModule>();

    private static int Explored => ExploreSystemControl.DataFacade.GetChapterExploreTimes(ExploreSystemControl.DataFacade.ExChapterID);

    private string Pool => $"{pool.poolid}";

    private int Held => UserItemControl.I.GetItemNum(pool.itemid);

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(Ends)]
    // With 0, the row of the event names no next option, which must also end the event.
    [InlineData(0)]
    public void EachKindOfEventPaysAndEndsOnceEvenAfterADoubleTap(int option)
    {
        Check<TalkEventUI>(11, [], static panel => panel.btn2, isPaid: false);
        Check<ExEvent_text>(12, [], static panel => panel.btn_go, isPaid: false);
        Check<ExEvent_getitem>(15, [Pool], static panel => panel.btn_go);
        Check<ExEvent_business>(21, [Pool, $"{Gold}", "200", $"{Price}"], static panel => panel.btn_go, price: Price);
        Check<BargainEventUI>(22, [Pool, $"{Gold}", $"{Price}", "0", "1", "", ""], static panel => panel.BtnBuy, price: Price);
        Check<RandomBuyEventUI>(23, [Pool, $"{Gold}", $"{Price}"], static panel => panel.BtnBuy, price: Price);
        Check<CollectEventUI>(14, ["0", "0", $"{Gold}", $"{Price}", Pool], static panel => panel.BtnFinish, price: Price);
        Check<DeliverGoodsEventUI>(27, ["1", "there", Pool], static panel => panel.BtnFinish);
        Check<SearchPeopleEventUI>(13, ["1", "1", Pool], static panel => panel.BtnFinish);
        Check<RewardEventUI>(62, [Pool], static panel => panel.SceneObject.GetComponentsInChildren<Button>().Single(static button => button.Name == "Take"));
        // The other buttons of the panels must end their events, too.
        Check<ExEvent_business>(21, [Pool, $"{Gold}", "200", $"{Price}"], static panel => panel.btn_leave, isPaid: false);
        Check<BargainEventUI>(22, [Pool, $"{Gold}", $"{Price}", "0", "1", "", ""], static panel => panel.BtnLeave, isPaid: false);
        Check<RandomBuyEventUI>(23, [Pool, $"{Gold}", $"{Price}"], static panel => panel.BtnLeave, isPaid: false);
        Check<CollectEventUI>(14, ["0", "0", $"{Gold}", "1000000", Pool], static panel => panel.BtnWell, isPaid: false);
        // Players may also decline, and keep the items that they have.
        Check<CollectEventUI>(14, ["0", "0", $"{Gold}", $"{Price}", Pool], static panel => panel.BtnWell, isPaid: false);
        Check<DeliverGoodsEventUI>(27, ["0", "there", Pool], static panel => panel.BtnAccept, isPaid: false);
        Check<SearchPeopleEventUI>(13, ["1", "0", Pool], static panel => panel.BtnLeave, isPaid: false);
        Check<BattleEventUI>(51, ["1", "Bosses/Dredger", "0", "1", $"{Renown}", "5", "1", "1"], static panel => panel.leaveBtn, isPaid: false);
        Assert.Empty(player.Game.Errors);

        void Check<TPanel>(int kind, string[] extraInfo, Func<TPanel, Button> choose, bool isPaid = true, int price = 0) where TPanel : IEventBase_New
        {
            var (explored, held, gold) = (Explored, Held, UserItemControl.I.GetItemNum(Gold));
            TapTwice(choose(Meet<TPanel>(kind, extraInfo, option)).SceneObject);
            player.Game.FrameUntil(static () => Windows.GetUI<ExploreEventUI>() is null);
            if (isPaid)
                TakeRewards();
            Assert.Equal((kind, explored + 1, held + (isPaid ? pool.itemnum : 0), gold - price), (kind, Explored, Held, UserItemControl.I.GetItemNum(Gold)));
        }
    }

    [Fact]
    public void AMerchantShowsThePricesHereAndElsewhere()
    {
        var panel = Meet<ExEvent_business>(21, [Pool, $"{Gold}", "200", $"{Price}"], Ends);
        Assert.Equal(("Elsewhere: 200", "Here: 100"), (panel.txt_normal.Content, panel.txt_onsale.Content));
    }

    [Fact]
    public void AFreePassBringsAllRewardsEvenAfterAnImmediateTap()
    {
        const int Ticket = 1004;
        (player.Game.Platform.Answers["isShowVideoStatic"], player.Game.Platform.Answers["getRemoveAdsState"]) = (true, 0);
        Ticket.Hold(1);
        var (held, panel) = (Held, Meet<RewardEventUI>(62, [Pool, Pool], Ends));
        panel.InitEvent(Event(62, [Pool, Pool], Ends));
        panel.ADGetBtn.OnSubmit();
        TakeRewards();
        Assert.Equal((held + (2 * pool.itemnum), 0), (Held, UserItemControl.I.GetItemNum(Ticket)));
    }

    [Fact]
    public void DelayedRewardsAreGivenAtOnceWhenAllSlotsAreFull()
    {
        var waiting = ExploreSystemControl.EventOnGoingCtrl;
        for (var slot = 0; slot < ExploreOnGoingEventControl.OnGoingMaxNums; slot++)
        {
            Promise();
            Assert.Equal(pool.itemid, Assert.Single(waiting.GetCDBoxReward(slot)).ID);
        }

        var held = Held;
        Promise();
        TakeRewards();
        Assert.Equal(held + pool.itemnum, Held);
        Assert.Empty(player.Game.Errors);

        void Promise()
        {
            TapTwice(Meet<NeedWaitBoxUI>(61, ["99"], Ends).ConfirmBtn.SceneObject);
            player.Game.FrameUntil(static () => Windows.GetUI<ExploreEventUI>() is null);
        }
    }

    [Fact]
    public void AnEventPanelIsReusedWithoutTracesOfTheLastEvent()
    {
        Meet<ExEvent_getitem>(15, [Pool, Pool, Pool], Ends);
        var window = WindowHands.Find<ExploreEventUI>()!;
        // The second event comes before the panel of the first one is loaded.
        window.ShowEvent(Event(21, [Pool, $"{Gold}", "2", "1"], Ends));
        window.ShowEvent(Event(12, [], Ends));
        player.Game.Frame(30);
        Assert.IsType<ExEvent_text>(Assert.Single(Panels()));
        window.ShowEvent(Event(15, [Pool], Ends));
        var panel = Assert.IsType<ExEvent_getitem>(Assert.Single(Panels()));
        Assert.Single(panel.SceneObject.GetComponentsInChildren<ExploreBoxReward>());
        Assert.Equal(3, Panels(all: true).Count);
        Assert.Empty(player.Game.Errors);

        List<IEventBase_New> Panels(bool all = false) => window.Get("EventContent").GetComponentsInChildren<IEventBase_New>(all);
    }

    [Theory]
    [InlineData(11, 0)]
    [InlineData(62, 0)]
    // There is no panel for this kind of event.
    [InlineData(99, 1)]
    public void AnEventWithoutOptionsCanBeClosed(int kind, int logged)
    {
        var explored = Explored;
        Windows.Show<ExploreEventUI>(Event(kind, [], 0, second: 0));
        player.Game.Press<ExploreEventUI>("CloseBG");
        Assert.Equal((null, explored + 1), (Windows.GetUI<ExploreEventUI>(), Explored));
        Assert.Equal(logged, player.Game.Errors.Count);
    }

    [Fact]
    public void AnEventOpenedAtTheEndOfAnotherEventStaysOpen()
    {
        var next = ExEventDictionary.GetParamList().Find(static row => row.uiType == 12)!;
        TestRows.Put(EventOptionDictionary.Instance, $$"""{"id":990002,"action":[{"Key":12},{"Key":11,"values":["{{next.id}}"]}]}""");
        var explored = Explored;
        TapTwice(Meet<ExEvent_text>(12, [], 990002).btn_go.SceneObject);
        player.Game.Frame(60);
        Assert.Equal(explored + 1, Explored);
        Assert.NotNull(WindowHands.Find<ExploreEventUI>());
    }

    [Fact]
    public void ANewFlightCannotStartBeforeTheEventIsOver()
    {
        var fuel = ExploreSystemControl.DataFacade.Fuel;
        Windows.Show<ExploreUI>();
        player.Game.FrameUntil(static () => WindowHands.Find<ExploreUI>() is not null);
        var fly = WindowHands.Find<ExploreUI>()!.Get<Button>("Btn_explore");
        fly.OnSubmit();
        player.Game.FrameUntil(() => ExploreSystemControl.DataFacade.Fuel < fuel);
        fly.OnSubmit();
        WindowHands.Find<ExploreUI>()!.ShowCarryStore();
        player.Game.Frame(180);
        Assert.Null(WindowHands.Find<ExploreEventUI>()!.Get("EventContent").GetComponentInChildren<ExploreShopEvent>());
        Assert.Equal(fuel - 1, ExploreSystemControl.DataFacade.Fuel);
    }

    [Fact]
    public void StartingAFightEndsItsEvent()
    {
        var explored = Explored;
        Windows.Show<ExploreEventUI>(ExEventDictionary.GetParamList().Find(static row => row.uiType == 51));
        player.Game.FrameUntil(static () => WindowHands.Find<ExploreEventUI>()?.gameObject.GetComponentInChildren<BattleEventUI>() is not null);
        player.Game.Frame(30);
        TapTwice(WindowHands.Find<ExploreEventUI>()!.gameObject.GetComponentInChildren<BattleEventUI>()!.confirmBtn.SceneObject);
        player.Game.FrameUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        Assert.Equal((BattleMode.EventBattle, explored + 1), (StageConstData.Rules.Mode, Explored));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(10000, 40)]
    [InlineData(0, 0)]
    public void ABargainLowersThePriceOrEndsTheTrade(int chance, int paid)
    {
        var gold = UserItemControl.I.GetItemNum(Gold);
        var panel = Meet<BargainEventUI>(22, [Pool, $"{Gold}", $"{Price}", $"{chance}", "40", "Explore_Sold", "Explore_NotYet"], Ends);
        TapTwice(panel.BtnBargain.SceneObject);
        Assert.Equal(
            (false, paid > 0, true),
            (panel.BtnBargain.SceneObject.ActiveSelf, panel.BtnBuy.SceneObject.ActiveSelf, panel.BtnLeave.SceneObject.ActiveSelf));
        player.Game.Frame(30);
        TapTwice((paid > 0 ? panel.BtnBuy : panel.BtnLeave).SceneObject);
        player.Game.FrameUntil(static () => Windows.GetUI<ExploreEventUI>() is null);
        Assert.Equal(gold - paid, UserItemControl.I.GetItemNum(Gold));
    }

    [Fact]
    public void TheHonourShopSellsEachThingOnceAtTheVoyagesPrice()
    {
        TestRows.Put(ExChapterDictionary.Instance, $$"""{"id":{{ExploreSystemControl.DataFacade.ExChapterID}},"bgid":1,"discount":8,"Times":100}""");
        TestRows.Put(ExploreShopDictionary.Instance,
            $$"""{"id":990001,"sTRItemID":{{pool.itemid}},"goodsNum":2,"goodsPrice":55,"goodsType":1,"goodsWeight":100000,"purchaseType":{{Renown}}}""");
        var panel = Meet<ExploreShopEvent>(31, [], 0);
        var places = panel.SceneObject.GetComponentsInChildren<HonorShopItem>();
        var (first, price) = (places[0], places[0].Btn_Buy.GetComponent<KitButton>()!);
        Assert.Equal((true, ButtonLook.Unaffordable, "−20%"), (price.ShowsPrice(new UserItemData(Renown, 44)), price.Look, first.Txt_ZK.Content));
        // Without renown, the player can't buy anything.
        TapTwice(first.Btn_Buy.SceneObject);
        Assert.Equal(0, ExploreSystemControl.Instance.GetExploreShopState(0));
        player.Game.FrameUntil(static () => Windows.GetUI<LackingItemUI>() is { isInstance: true });
        Windows.Close<LackingItemUI>();
        player.Game.Frame(30);

        Renown.Hold(80);
        player.Game.Frame();
        Assert.Equal(ButtonLook.Plain, price.Look);
        var held = Held;
        TapTwice(first.Btn_Buy.SceneObject);
        TakeRewards();
        // The renown that is left is too little for another purchase.
        Assert.Equal(ButtonLook.Unaffordable, places[1].Btn_Buy.GetComponent<KitButton>()!.Look);
        Assert.Equal(
            (36, held + 2, 1, false),
            (UserItemControl.I.GetItemNum(Renown), Held, ExploreSystemControl.Instance.GetExploreShopState(0), first.Btn_Buy.SceneObject.ActiveSelf));

        var explored = Explored;
        TapTwice(panel.Refresh.SceneObject);
        Assert.Equal(1, DailyDataControl.I.GetData(StrConst.ExploreHonorShopRefreshCount));
        for (var refreshes = 1; refreshes < 4; refreshes++)
        {
            player.Game.Frame(30);
            TapTwice(panel.Refresh.SceneObject);
        }

        Assert.Equal(ConfigMgr.Instance.constSettingConfig.RefreshHonorGoodsCount, DailyDataControl.I.GetData(StrConst.ExploreHonorShopRefreshCount));
        TapTwice(panel.Close.SceneObject);
        Assert.Equal((null, explored), (Windows.GetUI<ExploreEventUI>(), Explored));
        Assert.Empty(player.Game.Errors);
    }

    [Theory]
    [InlineData(3600, "1 h")]
    [InlineData(3725, "1 h 2 min 5 s")]
    [InlineData(59, " 59 s")]
    public void AWaitingTimeOmitsUnitsThatAreZero(int seconds, string written)
    {
        TestRows.Put(ExploreCDRewardDictionary.Instance, $$"""{"id":990002,"groupid":98,"cdTime":{{seconds}},"rewards":[{{Pool}}]}""");
        Assert.Equal(written, Meet<NeedWaitBoxUI>(61, ["98"], Ends).Text_time.Content.Replace("<color=#F89F40>", "").Replace("</color>", ""));
    }

    [Theory]
    [InlineData(ELangType.ZH_CN, false)]
    [InlineData(ELangType.EN, true)]
    public void TheSecondTitlePictureIsHiddenInChinese(ELangType language, bool isShown)
    {
        FerroxEntry.GetModule<LangModule>().LangType = language;
        var title = new SceneObject("Title").AddComponent<EventElement_BG>();
        title.titleImg2 = new SceneObject("SecondLine", title.Transform, hasRect: true).AddComponent<Image>();
        title.InitEvent(Event(11, [], Ends));
        Assert.Equal(isShown, title.titleImg2.SceneObject.ActiveSelf);
    }

    private static ExEvent Event(int kind, string[] extraInfo, int option, int second = Ends)
        => new() { id = 990000, uiType = kind, extrainfo = extraInfo, option1 = option, option2 = second, Des = "Explore_Accept" };

    private TPanel Meet<TPanel>(int kind, string[] extraInfo, int option) where TPanel : IEventBase_New
    {
        Windows.Show<ExploreEventUI>(Event(kind, extraInfo, option));
        TPanel? panel = null;
        player.Game.FrameUntil(() => (panel = WindowHands.Find<ExploreEventUI>()?.gameObject.GetComponentInChildren<TPanel>()) is not null);
        player.Game.Frame(30);
        return panel!;
    }

    private void TapTwice(SceneObject target)
    {
        player.Game.FrameUntil(() => Finger.FindTapPosition(target) is not null);
        player.Game.Tap(target, times: 2);
    }

    private void TakeRewards()
    {
        // A second tap may already have taken the rewards.
        if (Windows.GetUI<UniversalRewardUI>() is not null)
            player.Game.TakeRewards();
    }
}
