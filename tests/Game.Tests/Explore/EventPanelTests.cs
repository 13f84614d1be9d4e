/*
 * Checks the panels that ExploreEventUI shows for each kind of event: what they pay, what they
 * cost, and that each event ends once. The constructor adds an option that ends an event and a
 * delayed reward, and gives the player gold; the tests then build events in memory with
 * CreateEvent and show them with OpenPanel. Nearly every answer goes through TapTwice, so a panel
 * that reacts to both taps would pay, charge or count a flight twice and fail. Rewards come from a
 * pool with one item, which makes the expected counts exact.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class EventPanelTests : IDisposable
{
    private const int EndingOptionId = 990001;
    private const int Price = 100;

    /// <summary>
    /// Field initializers run in the order of the text, so the player's run must stay above
    /// dropPool, which reads the game's tables.
    /// </summary>
    private readonly PlayerRun player = new();

    // A pool with a single item, so that the reward is certain.
    private readonly DropPool dropPool = DropPoolDictionary.GetParamList().GroupBy(static row => row.poolid)
        .First(static rows => rows.Count() == 1
            && rows.First() is { jumpid: 0 } only
            && STRItemDictionary.GetParam(only.itemid)?.Type == STRItemType.ToName
            && only.itemid > Renown).First();

    public EventPanelTests()
    {
        // The option with this number has a single action, which ends the event. The tests use it
        // wherever an answer should do nothing else.
        TestRows.AddRows(EventOptionDictionary.Instance, $$"""{"id":{{EndingOptionId}},"Des":"Explore_Accept","action":[{"Key":12,"values":[]}]}""");
        TestRows.AddRows(ExploreCDRewardDictionary.Instance, $$"""{"id":990001,"groupid":99,"cdTime":60,"rewards":[{{dropPool.poolid}}]}""");
        // This covers the four purchases of 100 in one run of the panel test, but not the price of
        // 1,000,000 that one of its events asks.
        Gold.GiveToPlayer(10_000);
    }

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    /// <summary>
    /// Counts the flights of the current voyage. A flight is counted when its event ends, so a
    /// difference of one shows that the event ended exactly once.
    /// </summary>
    private static int FlightCount => ExploreSystemControl.DataFacade.GetChapterExploreTimes(ExploreSystemControl.DataFacade.ExChapterID);

    /// <summary>
    /// Events keep their numbers as text, hence the string.
    /// </summary>
    private string PoolId => $"{dropPool.poolid}";

    private int OwnedItemCount => UserItemControl.I.GetItemNum(dropPool.itemid);

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(EndingOptionId)]
    // With 0, the row of the event names no next option, which must also end the event.
    [InlineData(0)]
    public void EachKindOfEventPaysAndEndsOnceEvenAfterADoubleTap(int option)
    {
        CheckPanel<TalkEventUI>(11, [], static panel => panel.btn2, isPaid: false);
        CheckPanel<ExEvent_text>(12, [], static panel => panel.btn_go, isPaid: false);
        CheckPanel<ExEvent_getitem>(15, [PoolId], static panel => panel.btn_go);
        // The places are pool, currency, price elsewhere and price here. Only the last is paid, so
        // the gold falls by 100 and not by 200.
        CheckPanel<ExEvent_business>(21, [PoolId, $"{Gold}", "200", $"{Price}"], static panel => panel.btn_go, price: Price);
        // The fourth place is the chance of a successful bargain out of 10,000. It does not matter
        // here, because the player buys at the full 100 without bargaining.
        CheckPanel<BargainEventUI>(22, [PoolId, $"{Gold}", $"{Price}", "0", "1", "", ""], static panel => panel.BtnBuy, price: Price);
        CheckPanel<RandomBuyEventUI>(23, [PoolId, $"{Gold}", $"{Price}"], static panel => panel.BtnBuy, price: Price);
        // Places 2 and 3 name the wanted item and its count. Gold serves as that item, so the
        // delivery shows up as a price.
        CheckPanel<CollectEventUI>(14, ["0", "0", $"{Gold}", $"{Price}", PoolId], static panel => panel.BtnFinish, price: Price);
        // A 1 in the first place makes this the delivery that pays; the event with 0 further down
        // only hands out the task.
        CheckPanel<DeliverGoodsEventUI>(27, ["1", "there", PoolId], static panel => panel.BtnFinish);
        // Here the second place decides: with 1 the person is found and the reward is paid, with 0
        // the player can only leave.
        CheckPanel<SearchPeopleEventUI>(13, ["1", "1", PoolId], static panel => panel.BtnFinish);
        // This button is found by its name, and Single fails if the panel has none or several of
        // that name.
        CheckPanel<RewardEventUI>(62, [PoolId],
            static panel => panel.SceneObject.GetComponentsInChildren<Button>().Single(static button => button.Name == "Take"));
        // The other buttons of the panels must end their events, too.
        CheckPanel<ExEvent_business>(21, [PoolId, $"{Gold}", "200", $"{Price}"], static panel => panel.btn_leave, isPaid: false);
        CheckPanel<BargainEventUI>(22, [PoolId, $"{Gold}", $"{Price}", "0", "1", "", ""], static panel => panel.BtnLeave, isPaid: false);
        CheckPanel<RandomBuyEventUI>(23, [PoolId, $"{Gold}", $"{Price}"], static panel => panel.BtnLeave, isPaid: false);
        // The player has far less than this amount, so the event can only be left without a
        // delivery.
        CheckPanel<CollectEventUI>(14, ["0", "0", $"{Gold}", "1000000", PoolId], static panel => panel.BtnWell, isPaid: false);
        // Players may also decline, and keep the items that they have.
        CheckPanel<CollectEventUI>(14, ["0", "0", $"{Gold}", $"{Price}", PoolId], static panel => panel.BtnWell, isPaid: false);
        CheckPanel<DeliverGoodsEventUI>(27, ["0", "there", PoolId], static panel => panel.BtnAccept, isPaid: false);
        CheckPanel<SearchPeopleEventUI>(13, ["1", "0", PoolId], static panel => panel.BtnLeave, isPaid: false);
        CheckPanel<BattleEventUI>(51, ["1", "Bosses/Dredger", "0", "1", $"{Renown}", "5", "1", "1"], static panel => panel.leaveBtn, isPaid: false);
        Assert.Empty(player.Game.Errors);

        // Takes the counts anew for each panel, so the panels can follow one another in the same
        // game without adding up their effects.
        void CheckPanel<TPanel>(int kind, string[] extraInfo, Func<TPanel, Button> choose, bool isPaid = true, int price = 0) where TPanel : IEventBase_New
        {
            var (explored, held, gold) = (FlightCount, OwnedItemCount, UserItemControl.I.GetItemNum(Gold));
            TapTwice(choose(OpenPanel<TPanel>(kind, extraInfo, option)).SceneObject);
            // The window has to be gone before the next panel opens, or OpenPanel might find the
            // old one.
            player.Game.RunUntil(static () => UIModule.GetUI<ExploreEventUI>() is null);
            if (isPaid)
                TakeRewards();
            // The kind stands on both sides only so that a failure names the panel. For a purchase
            // of kind 21, for example, flights rise by 1, items by one draw of the pool, and gold
            // falls by 100.
            Assert.Equal(
                (kind, explored + 1, held + (isPaid ? dropPool.itemnum : 0), gold - price),
                (kind, FlightCount, OwnedItemCount, UserItemControl.I.GetItemNum(Gold)));
        }
    }

    [Fact]
    public void AMerchantShowsThePricesHereAndElsewhere()
    {
        var panel = OpenPanel<ExEvent_business>(21, [PoolId, $"{Gold}", "200", $"{Price}"], EndingOptionId);
        Assert.Equal(("Elsewhere: 200", "Here: 100"), (panel.txt_normal.Content, panel.txt_onsale.Content));
    }

    [Fact]
    public void AFreePassBringsAllRewardsEvenAfterAnImmediateTap()
    {
        // The number of the item that replaces watching a video.
        const int Ticket = 1004;
        (player.Game.Platform.Answers["isShowVideoStatic"], player.Game.Platform.Answers["getRemoveAdsState"]) = (true, 0);
        Ticket.GiveToPlayer(1);
        var (held, panel) = (OwnedItemCount, OpenPanel<RewardEventUI>(62, [PoolId, PoolId], EndingOptionId));
        // Fills the panel a second time and presses the button with no frame between, so the press
        // comes before anything that the panel does later.
        panel.InitEvent(CreateEvent(62, [PoolId, PoolId], EndingOptionId));
        // OnSubmit presses the button directly; a tap would first wait until the button can be
        // hit.
        panel.ADGetBtn.OnSubmit();
        TakeRewards();
        // Both pools are paid, not just one, and the single ticket is used up.
        Assert.Equal((held + (2 * dropPool.itemnum), 0), (OwnedItemCount, UserItemControl.I.GetItemNum(Ticket)));
    }

    [Fact]
    public void DelayedRewardsAreGivenAtOnceWhenAllSlotsAreFull()
    {
        var waiting = ExploreSystemControl.EventOnGoingCtrl;
        // The slots fill from 0 upwards, so the reward accepted in each round must be found at the
        // loop's own index.
        for (var slot = 0; slot < ExploreOnGoingEventControl.OnGoingMaxNums; slot++)
        {
            AcceptDelayedReward();
            Assert.Equal(dropPool.itemid, Assert.Single(waiting.GetCDBoxReward(slot)).ID);
        }

        var held = OwnedItemCount;
        // With no slot free, the reward cannot wait, so it must reach the player without the
        // delay.
        AcceptDelayedReward();
        TakeRewards();
        Assert.Equal(held + dropPool.itemnum, OwnedItemCount);
        Assert.Empty(player.Game.Errors);

        void AcceptDelayedReward()
        {
            // Group 99 is the one that the constructor added, with a single box.
            TapTwice(OpenPanel<NeedWaitBoxUI>(61, ["99"], EndingOptionId).ConfirmBtn.SceneObject);
            player.Game.RunUntil(static () => UIModule.GetUI<ExploreEventUI>() is null);
        }
    }

    [Fact]
    public void AnEventPanelIsReusedWithoutTracesOfTheLastEvent()
    {
        // Three rewards now and only one at the end: boxes left over from this event would be
        // counted there.
        OpenPanel<ExEvent_getitem>(15, [PoolId, PoolId, PoolId], EndingOptionId);
        var window = WindowActions.FindWindow<ExploreEventUI>()!;
        // The second event comes before the panel of the first one is loaded.
        window.ShowEvent(CreateEvent(21, [PoolId, $"{Gold}", "2", "1"], EndingOptionId));
        // No frame runs between the two events, so the merchant's panel finishes loading when it
        // is no longer wanted and must stay hidden.
        window.ShowEvent(CreateEvent(12, [], EndingOptionId));
        player.Game.RunFrames(30);
        Assert.IsType<ExEvent_text>(Assert.Single(GetPanels()));
        window.ShowEvent(CreateEvent(15, [PoolId], EndingOptionId));
        // The panel exists already, so it must be shown at once, without any frames to load it.
        var panel = Assert.IsType<ExEvent_getitem>(Assert.Single(GetPanels()));
        Assert.Single(panel.SceneObject.GetComponentsInChildren<ExploreBoxReward>());
        // Hidden panels count here: one each for the kinds 15, 21 and 12. A fourth would mean that
        // the last event made a new panel instead of using the first again.
        Assert.Equal(3, GetPanels(all: true).Count);
        Assert.Empty(player.Game.Errors);

        List<IEventBase_New> GetPanels(bool all = false) => window.Get("EventContent").GetComponentsInChildren<IEventBase_New>(all);
    }

    [Theory]
    [InlineData(11, 0)]
    [InlineData(62, 0)]
    // There is no panel for this kind of event.
    [InlineData(99, 1)]
    public void AnEventWithoutOptionsCanBeClosed(int kind, int logged)
    {
        // Closing the window counts as a flight too, even when the event has no panel. Such an
        // event logs one error, but must not trap the player.
        var explored = FlightCount;
        UIModule.Show<ExploreEventUI>(CreateEvent(kind, [], 0, second: 0));
        player.Game.Press<ExploreEventUI>("CloseBG");
        Assert.Equal((null, explored + 1), (UIModule.GetUI<ExploreEventUI>(), FlightCount));
        Assert.Equal(logged, player.Game.Errors.Count);
    }

    [Fact]
    public void AnEventOpenedAtTheEndOfAnotherEventStaysOpen()
    {
        // The option ends its own event first and then opens another. The following 60 frames
        // would reveal a late closing of the first event that also takes the second one away, and
        // only the first may have been counted.
        var next = ExEventDictionary.GetParamList().Find(static row => row.uiType == 12)!;
        TestRows.AddRows(EventOptionDictionary.Instance, $$"""{"id":990002,"action":[{"Key":12},{"Key":11,"values":["{{next.id}}"]}]}""");
        var explored = FlightCount;
        TapTwice(OpenPanel<ExEvent_text>(12, [], 990002).btn_go.SceneObject);
        player.Game.RunFrames(60);
        Assert.Equal(explored + 1, FlightCount);
        Assert.NotNull(WindowActions.FindWindow<ExploreEventUI>());
    }

    [Fact]
    public void ANewFlightCannotStartBeforeTheEventIsOver()
    {
        var fuel = ExploreSystemControl.DataFacade.Fuel;
        UIModule.Show<ExploreUI>();
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreUI>() is not null);
        var fly = WindowActions.FindWindow<ExploreUI>()!.Get<Button>("Btn_explore");
        fly.OnSubmit();
        // The falling fuel shows that the first flight is under way, so the second press and the
        // call for the shop both come too early and must do nothing.
        player.Game.RunUntil(() => ExploreSystemControl.DataFacade.Fuel < fuel);
        fly.OnSubmit();
        WindowActions.FindWindow<ExploreUI>()!.ShowCarryStore();
        // Waits long enough for a wrongly started second flight or shop to appear.
        player.Game.RunFrames(180);
        Assert.Null(WindowActions.FindWindow<ExploreEventUI>()!.Get("EventContent").GetComponentInChildren<ExploreShopEvent>());
        Assert.Equal(fuel - 1, ExploreSystemControl.DataFacade.Fuel);
    }

    [Fact]
    public void StartingAFightEndsItsEvent()
    {
        var explored = FlightCount;
        // Uses a row of the game's table and not a made-up event, because a real battle is started
        // from it.
        UIModule.Show<ExploreEventUI>(ExEventDictionary.GetParamList().Find(static row => row.uiType == 51));
        player.Game.RunUntil(static () => WindowActions.FindWindow<ExploreEventUI>()?.gameObject.GetComponentInChildren<BattleEventUI>() is not null);
        player.Game.RunFrames(30);
        TapTwice(WindowActions.FindWindow<ExploreEventUI>()!.gameObject.GetComponentInChildren<BattleEventUI>()!.confirmBtn.SceneObject);
        player.Game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        // The flight is already counted when the fight starts, before its result is known.
        Assert.Equal((BattleMode.EventBattle, explored + 1), (StageConstData.Rules.Mode, FlightCount));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// The chances are the two ends of the range, always and never, so no luck is involved. Success
    /// lowers the price from 100 to 40; failure leaves nothing to buy, so nothing is paid.
    /// </summary>
    [Theory]
    [InlineData(10000, 40)]
    [InlineData(0, 0)]
    public void ABargainLowersThePriceOrEndsTheTrade(int chance, int paid)
    {
        var gold = UserItemControl.I.GetItemNum(Gold);
        var panel = OpenPanel<BargainEventUI>(22, [PoolId, $"{Gold}", $"{Price}", $"{chance}", "40", "Explore_Sold", "Explore_NotYet"], EndingOptionId);
        TapTwice(panel.BtnBargain.SceneObject);
        // Bargaining is possible once, whatever its result. Leaving stays possible in both cases,
        // while buying needs a success.
        Assert.Equal(
            (false, paid > 0, true),
            (panel.BtnBargain.SceneObject.ActiveSelf, panel.BtnBuy.SceneObject.ActiveSelf, panel.BtnLeave.SceneObject.ActiveSelf));
        player.Game.RunFrames(30);
        TapTwice((paid > 0 ? panel.BtnBuy : panel.BtnLeave).SceneObject);
        player.Game.RunUntil(static () => UIModule.GetUI<ExploreEventUI>() is null);
        Assert.Equal(gold - paid, UserItemControl.I.GetItemNum(Gold));
    }

    [Fact]
    public void TheHonourShopSellsEachThingOnceAtTheVoyagesPrice()
    {
        // A discount of 8 means eight tenths of the price: 55 * 8 / 10 = 44, which the label shows
        // as −20%.
        TestRows.AddRows(ExChapterDictionary.Instance, $$"""{"id":{{ExploreSystemControl.DataFacade.ExChapterID}},"bgid":1,"discount":8,"Times":100}""");
        TestRows.AddRows(ExploreShopDictionary.Instance,
            $$"""{"id":990001,"sTRItemID":{{dropPool.itemid}},"goodsNum":2,"goodsPrice":55,"goodsType":1,"goodsWeight":100000,"purchaseType":{{Renown}}}""");
        var panel = OpenPanel<ExploreShopEvent>(31, [], 0);
        var places = panel.SceneObject.GetComponentsInChildren<HonorShopItem>();
        var (first, price) = (places[0], places[0].Btn_Buy.GetComponent<KitButton>()!);
        Assert.Equal((true, ButtonLook.Unaffordable, "−20%"), (price.ShowsPrice(new UserItemData(Renown, 44)), price.Look, first.Txt_ZK.Content));
        // Without renown, the player can't buy anything.
        TapTwice(first.Btn_Buy.SceneObject);
        // State 0 means that the thing in this place is not sold.
        Assert.Equal(0, ExploreSystemControl.Instance.GetExploreShopState(0));
        player.Game.RunUntil(static () => UIModule.GetUI<LackingItemUI>() is { isInstance: true });
        UIModule.Close<LackingItemUI>();
        player.Game.RunFrames(30);

        // 80 pays once for a price of 44 and leaves 36. With 88 or more, a second purchase would
        // be possible and the check of the other place would fail.
        Renown.GiveToPlayer(80);
        // The button changes its look only when frames run.
        player.Game.RunFrames();
        Assert.Equal(ButtonLook.Plain, price.Look);
        var held = OwnedItemCount;
        TapTwice(first.Btn_Buy.SceneObject);
        TakeRewards();
        // The renown that is left is too little for another purchase.
        Assert.Equal(ButtonLook.Unaffordable, places[1].Btn_Buy.GetComponent<KitButton>()!.Look);
        Assert.Equal(
            (36, held + 2, 1, false),
            (UserItemControl.I.GetItemNum(Renown), OwnedItemCount, ExploreSystemControl.Instance.GetExploreShopState(0), first.Btn_Buy.SceneObject.ActiveSelf));

        // Taken after the purchase, so that only refreshing and closing the shop can change it.
        var explored = FlightCount;
        // A double tap must use up one refresh, not two.
        TapTwice(panel.Refresh.SceneObject);
        Assert.Equal(1, DailyDataControl.I.GetData(StrConst.ExploreHonorShopRefreshCount));
        // With the first one this makes four attempts, and the count must stop at the configured
        // limit. If that limit is raised above four, this loop needs more rounds.
        for (var refreshes = 1; refreshes < 4; refreshes++)
        {
            player.Game.RunFrames(30);
            TapTwice(panel.Refresh.SceneObject);
        }

        Assert.Equal(ConfigMgr.Instance.constSettingConfig.RefreshHonorGoodsCount, DailyDataControl.I.GetData(StrConst.ExploreHonorShopRefreshCount));
        // Unlike the other events, the shop adds no flight when it is closed.
        TapTwice(panel.Close.SceneObject);
        Assert.Equal((null, explored), (UIModule.GetUI<ExploreEventUI>(), FlightCount));
        Assert.Empty(player.Game.Errors);
    }

    /// <summary>
    /// 3725 seconds are 3600 + 2 * 60 + 5, hence all three units. For 3600, minutes and seconds are
    /// zero and vanish. Without hours and minutes, the text keeps the space before its seconds.
    /// </summary>
    [Theory]
    [InlineData(3600, "1 h")]
    [InlineData(3725, "1 h 2 min 5 s")]
    [InlineData(59, " 59 s")]
    public void AWaitingTimeOmitsUnitsThatAreZero(int seconds, string written)
    {
        // A group of its own keeps this waiting time apart from the box in group 99.
        TestRows.AddRows(ExploreCDRewardDictionary.Instance, $$"""{"id":990002,"groupid":98,"cdTime":{{seconds}},"rewards":[{{PoolId}}]}""");
        Assert.Equal(written, OpenPanel<NeedWaitBoxUI>(61, ["98"], EndingOptionId).Text_time.Content.Replace("<color=#F89F40>", "").Replace("</color>", ""));
    }

    [Theory]
    [InlineData(ELangType.ZH_CN, false)]
    [InlineData(ELangType.EN, true)]
    public void TheSecondTitlePictureIsHiddenInChinese(ELangType language, bool isShown)
    {
        // The language must be set before InitEvent, which decides whether the picture is shown.
        FerroxEntry.GetModule<LangModule>().LangType = language;
        var title = new SceneObject("Title").AddComponent<EventElement_BG>();
        title.titleImg2 = new SceneObject("SecondLine", title.Transform, hasRect: true).AddComponent<Image>();
        title.InitEvent(CreateEvent(11, [], EndingOptionId));
        Assert.Equal(isShown, title.titleImg2.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// Builds an event that is in no table. The second option ends the event unless a test passes
    /// another, so a test with a first option of 0 still has one way out.
    /// </summary>
    private static ExEvent CreateEvent(int kind, string[] extraInfo, int option, int second = EndingOptionId)
        => new() { id = 990000, uiType = kind, extrainfo = extraInfo, option1 = option, option2 = second, Des = "Explore_Accept" };

    /// <summary>
    /// Shows the event and waits until its panel is loaded, since the window appears before the
    /// panel does. The further 30 frames let the panel settle before it is tapped.
    /// </summary>
    private TPanel OpenPanel<TPanel>(int kind, string[] extraInfo, int option) where TPanel : IEventBase_New
    {
        UIModule.Show<ExploreEventUI>(CreateEvent(kind, extraInfo, option));
        TPanel? panel = null;
        player.Game.RunUntil(() => (panel = WindowActions.FindWindow<ExploreEventUI>()?.gameObject.GetComponentInChildren<TPanel>()) is not null);
        player.Game.RunFrames(30);
        return panel!;
    }

    /// <summary>
    /// Waits until the target can be hit, then taps it twice in a row. A button that is hidden or
    /// covered forever makes the wait fail instead of letting the taps go astray.
    /// </summary>
    private void TapTwice(SceneObject target)
    {
        player.Game.RunUntil(() => TapHitTest.FindTapPosition(target) is not null);
        player.Game.Tap(target, times: 2);
    }

    private void TakeRewards()
    {
        // A second tap may already have taken the rewards.
        if (UIModule.GetUI<UniversalRewardUI>() is not null)
            player.Game.TakeRewards();
    }
}
