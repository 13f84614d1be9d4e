/*
 * Tests the rules of exploration below its windows, by calling ExploreSystemControl, its data
 * facade and its slots for waiting rewards directly. AddTableRows supplies small tables whose
 * numbers the expected values depend on, so a change there affects many tests. ChooseOption runs
 * the actions of an answer without showing a panel. Several tests restart the game, change the
 * account or load a save again to see what lasts and what is paid only once.
 */
using ExploreSystem.Map;
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ExploringTests : IDisposable
{
    private const int LastingItemId = 1071, JourneyItemId = 100001;

    /// <summary>
    /// The rows are passed as preparation, so that they are there when the game first reads the
    /// voyage and its story.
    /// </summary>
    private readonly PlayerRun player = new(prepare: AddTableRows);

    private static ExploreSystemControl ExploreSystemControl => ExploreSystemControl.Instance;

    private static ExploreDataFacade ExploreDataFacade => ExploreSystemControl.DataFacade;

    private static ExploreOnGoingEventControl ExploreOnGoingEventControl => ExploreSystemControl.EventOnGoingCtrl;

    private static UserItemControl UserItemControl => UserItemControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void VoyageEventsFollowTheStoryFirstAndThenAreRandom()
    {
        // The story names event 900, which has no row. This is logged once, and the story goes on
        // with the next event.
        Assert.Single(player.Game.Errors, static line => line.Contains("900", StringComparison.Ordinal));
        Assert.Equal(100, ExploreDataFacade.RandomExEvent()!.id);
        // Leaving a later part of a chain of events counts as if the whole chain had been met.
        ExploreSystemControl.LeaveEvent(FindEvent(102));
        // 900 is passed over, so 200 follows directly after 100.
        Assert.Equal(200, ExploreDataFacade.RandomExEvent()!.id);
        ExploreSystemControl.FinishEvent(FindEvent(200));
        // With the story over, only events with a weight that allow voyage 1 are drawn; 303
        // belongs to voyage 2.
        var drawn = Enumerable.Range(0, 4000).Select(static _ => ExploreDataFacade.RandomExEvent()!.id).CountBy(static id => id).ToDictionary();
        Assert.Equal([301, 302], drawn.Keys.Order());
        // The weights 1 and 3 give about 1000 and 3000 draws. The range accepts roughly 909 to
        // 1111 draws of event 301, which leaves room for chance but not for equal weights.
        Assert.InRange(drawn[302] / (double)drawn[301], 2.6, 3.4);

        // Temporary data belongs to one voyage and must be gone after the change.
        ExploreDataFacade.Temp_SetData("Market", 5);
        ExploreDataFacade.ChangeChapter(2);
        Assert.Equal((303, 0, 1), (ExploreDataFacade.RandomExEvent()!.id, ExploreDataFacade.Temp_GetData("Market"), ExploreSystemControl.GetMapRefreshTime()));
        // Changing to the current voyage does nothing, so the map is not refreshed again. The two
        // flights are the event left and the event finished above, and they outlast the change.
        ExploreDataFacade.ChangeChapter(2);
        Assert.Equal((1, 2), (ExploreSystemControl.GetMapRefreshTime(), ExploreDataFacade.GetChapterExploreTimes(1)));
    }

    /// <summary>
    /// Voyage 1 has 20 flights: 7 of them are 35%, and 25 would be 125% but stop at 100. Voyage 2
    /// has no number of flights and voyage 99 has no row; both give 0 instead of an error.
    /// </summary>
    [Theory]
    [InlineData(1, 7, 35)]
    [InlineData(1, 25, 100)]
    [InlineData(2, 9, 0)]
    [InlineData(99, 9, 0)]
    public void ProgressIsTheShareOfTheVoyagesFlights(int chapter, int flights, int progress)
    {
        for (var i = 0; i < flights; i++)
            ExploreDataFacade.AddChapterExploreTimes(chapter);
        Assert.Equal(progress, ExploreDataFacade.GetProgress(chapter));
    }

    [Fact]
    public void KillingTheGameDuringAnEventLosesNothingAndPaysOnce()
    {
        var (fuel, gold) = (ExploreDataFacade.Fuel, UserItemControl.GetItemNum(Gold));
        // First, the program is killed in the middle of an event.
        ExploreDataFacade.UseFule();
        RunOneSecond();
        RestartGame();
        // The event was never ended, so its fuel is returned and no flight is counted.
        Assert.Equal((fuel, 0), (ExploreDataFacade.Fuel, ExploreDataFacade.GetChapterExploreTimes(1)));

        // Then it is killed while the reward is still shown.
        ExploreDataFacade.UseFule();
        // The event is finished by the same answer that gives the gold, so from here on the flight
        // counts and its fuel stays spent.
        ChooseOption(new EAction(EActionKey.GiveItems, $"{Gold}", "50"), new EAction(EActionKey.AddTempData, "Seen", "1"), new EAction(EActionKey.FinishEvent));
        RunOneSecond();
        // The second start shows that the saved reward is paid by the first one only.
        for (var starts = 0; starts < 2; starts++)
        {
            RestartGame();
            Assert.Equal(
                (fuel - 1, 1, 1, gold + 50),
                (ExploreDataFacade.Fuel, ExploreDataFacade.GetChapterExploreTimes(1), ExploreDataFacade.Temp_GetData("Seen"),
                    UserItemControl.GetItemNum(Gold)));
        }

        void RunOneSecond() => player.Game.RunFrames(60);

        void RestartGame()
        {
            player.RestartAndRunUntil(static () => HomeArrival.IsHomeReady);
            // A restart reads the tables anew, and ChooseOption needs the row of event 301.
            AddTableRows();
        }
    }

    [Fact]
    public void EachAccountHasItsOwnVoyage()
    {
        player.CloseAndRestart(user: "7");
        ExploreDataFacade.SetData("Seen", 3);
        // SetOnGoingReward stores the items and returns the slot; AddOnGoingReward then ties the
        // slot to its event. Both are needed before the event can be found by its number.
        var reward = ExploreOnGoingEventControl.SetOnGoingReward([new UserItemData(Gold, 5)]);
        ExploreOnGoingEventControl.AddOnGoingReward(301, reward, OnGoingRewardType.SearchPeople);
        player.CloseAndRestart(user: "8");
        // The other account sees no data, only free slots, which hold 0, and no slot for the
        // event, which gives -1.
        Assert.Equal(
            (0, 0, -1),
            (ExploreDataFacade.GetData("Seen"), ExploreOnGoingEventControl.OnGoingRewardIds.Sum(), ExploreOnGoingEventControl.GetOnGoingIndex(301)));
        player.CloseAndRestart(user: "7");
        Assert.Equal((3, 0), (ExploreDataFacade.GetData("Seen"), ExploreOnGoingEventControl.GetOnGoingIndex(301)));
        Assert.Equal(Gold, Assert.Single(ExploreOnGoingEventControl.GetCDBoxReward(0)).ID);
    }

    [Fact]
    public void FuelGainedDuringALoginIsAddedToTheSavedFuel()
    {
        // Puts a save in place that the game has not read yet, as during a login. Saving now must
        // not replace it with the values of a new player.
        ExploreDataManager.ExploreSave = """{"m_ExChapterID":2,"m_Fuel":7}""";
        ExploreDataFacade.SaveData();
        Assert.Equal((1, 10), (ExploreDataFacade.ExChapterID, ExploreDataFacade.Fuel));
        ExploreDataFacade.AddFule(5);
        // Loading adds what was gained meanwhile to the saved fuel: 7 + 5 = 12, not the 15 that
        // was in memory.
        ExploreSystemControl.InitModel();
        Assert.Equal((2, 12), (ExploreDataFacade.ExChapterID, ExploreDataFacade.Fuel));
    }

    /// <summary>
    /// The first text is not JSON, so all values start anew. In the second only the event data is
    /// damaged, so the fuel of 7 survives. An empty text is a new player and not damage, so nothing
    /// is kept or logged.
    /// </summary>
    [Theory]
    [InlineData("far", 10, 0, true)]
    [InlineData("""{"m_Fuel":7,"Event_Data":"lost"}""", 7, 0, true)]
    [InlineData("""{"m_Fuel":7,"Event_Data":[{"n":"Seen","v":3}]}""", 7, 3, false)]
    [InlineData("", 10, 0, false)]
    public void ADamagedExploreSaveIsKeptAside(string text, int fuel, int seen, bool isKept)
    {
        // Removes the error about event 900, so that only errors of this load are left.
        player.Game.Errors.Clear();
        ExploreDataManager.ExploreSave = text;
        ExploreSystemControl.InitModel();
        // Saving writes a new save, which must not touch the text that was put aside.
        ExploreDataFacade.SaveData();
        Assert.Equal((fuel, seen), (ExploreDataFacade.Fuel, ExploreDataFacade.GetData("Seen")));
        Assert.Equal(isKept ? text : "", FileCryptoHelper.ReadLocalDataFile("ExploreSave_aside1", isOfUser: true));
        Assert.Equal(isKept, player.Game.Errors.Exists(static line => line.Contains("explorations", StringComparison.Ordinal)));
    }

    [Fact]
    public void EventAnswersRunTheActionsOfTheirRows()
    {
        LastingItemId.GiveToPlayer(1);
        JourneyItemId.GiveToPlayer(9);
        // The actions run in order, and a bad one does not stop the rest: taking 3 items when 1 is
        // owned leaves 0, 4 - 1 makes 3, the text that is no number adds no honour, and the
        // unknown key is skipped. The last action still runs, and fuel stops at 0 instead of going
        // below.
        ChooseOption(
            new EAction(EActionKey.AddHonour, "20"), new EAction(EActionKey.TakeItems, $"{LastingItemId}", "3"),
            new EAction(EActionKey.ClearItems, $"{Renown}"),
            new EAction(EActionKey.SetData, "Friend", "4"),
            new EAction(EActionKey.AddData, "Friend", "-1"),
            new EAction(EActionKey.AddHonour, "much"),
            new EAction((EActionKey)999, "1"),
            new EAction(EActionKey.AddFuel, "-99"));
        Assert.Equal(
            (20, 0, 3, 0),
            (ExploreDataFacade.Honour, UserItemControl.GetItemNum(LastingItemId), ExploreDataFacade.GetData("Friend"), ExploreDataFacade.Fuel));
        ChooseOption(new EAction(EActionKey.GiveItems, $"{Renown}", "50", "2001"));
        // Given items wait in a package until the player takes them, so the honour is still 20
        // here.
        var reward = Assert.Single(TempDataManager.Instance.GetMyTempPackages());
        Assert.Equal((Renown, 50, 20), (reward.mItemID, reward.mItemNum, ExploreDataFacade.Honour));
    }

    [Fact]
    public void RewardsWaitInSlotsOfTheirOwn()
    {
        UserItemData[] items = [.. Enumerable.Range(1, 12).Select(static count => new UserItemData(Gold, count))];
        // A reward without items gets no slot.
        Assert.Equal(-1, ExploreOnGoingEventControl.SetOnGoingReward([]));
        // The box and the events have the same number, 301, but each gets a slot of its own.
        foreach (var type in (OnGoingRewardType[])[OnGoingRewardType.CountDown, OnGoingRewardType.Collect, OnGoingRewardType.SearchPeople])
            ExploreOnGoingEventControl.AddOnGoingReward(301, ExploreOnGoingEventControl.SetOnGoingReward(items), type);
        // A slot holds at most ten items, so two of the twelve are dropped.
        Assert.Equal((10, 2), (ExploreOnGoingEventControl.GetCDBoxReward(0).Count, ExploreOnGoingEventControl.GetOnGoingEvent(ExEventGroup.Talk)));
        Assert.Equal(0, ExploreOnGoingEventControl.CountReadyBoxes());
        // The wanted item and its count come from places 2 and 3 of the event's extrainfo. Only
        // the slot of the collecting event asks for items.
        Assert.Equal((LastingItemId, 4), Assert.Single(ExploreOnGoingEventControl.GetCollectItems()) is var wanted ? (wanted.ID, wanted.Num) : default);

        ExploreOnGoingEventControl.RemoveOnGoingReward(301);
        // Removing by the number of the event frees the first slot of an event, slot 1. The box in
        // slot 0 has the same number but stays.
        Assert.Equal([301, 0, 301], ExploreOnGoingEventControl.OnGoingRewardIds[..3]);
        // The lowest free slot is used again first.
        Assert.Equal(1, ExploreOnGoingEventControl.SetOnGoingReward(items));
        while (!ExploreOnGoingEventControl.CDBoxIsFull())
            ExploreOnGoingEventControl.SetOnGoingReward(items);
        Assert.Equal(-1, ExploreOnGoingEventControl.SetOnGoingReward(items));

        // The box waits 60 seconds, so this advance makes it ready at once.
        CountdownControl.I.AdvanceCDData(ExploreOnGoingEventControl.GetCountdownKey(0), 60, checkOnly: false);
        Assert.Equal(1, ExploreOnGoingEventControl.CountReadyBoxes());
        ExploreOnGoingEventControl.ObtainRewards(0);
        // The second call must find the slot empty. The ten kept items add up to 1 + 2 + ... + 10
        // = 55 gold, and paying twice would give 110.
        ExploreOnGoingEventControl.ObtainRewards(0);
        Assert.Equal(
            (55, 0),
            (TempDataManager.Instance.GetMyTempPackages().Sum(static package => package.mItemNum), ExploreOnGoingEventControl.CountReadyBoxes()));
    }

    [Fact]
    public void BadgesAppearForFuelProgressAndReadyRewards()
    {
        // There is fuel, but exploration is still locked, so no badge may lead to it.
        Assert.False(NeedsAttention(RedDotType.ExploreFuelEnough));
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ExploreUI))!);
        Assert.Equal(
            [true, false, false],
            [NeedsAttention(RedDotType.ExploreFuelEnough), NeedsAttention(RedDotType.ExploreCompleteness), NeedsAttention(RedDotType.ExploreCDReward)]);
        ExploreDataFacade.AddFule(-ExploreDataFacade.Fuel);
        // 11 of 20 flights are 55%, which passes the marks at 25 and 50.
        for (var i = 0; i < 11; i++)
            ExploreSystemControl.LeaveEvent(FindEvent(301));
        // Two quarters of the voyage are reached, and the badge stays until the rewards of both are taken.
        ExploreDataFacade.SetProgressReward(1, [2]);
        Assert.Equal([false, true], [NeedsAttention(RedDotType.ExploreFuelEnough), NeedsAttention(RedDotType.ExploreCompleteness)]);
        ExploreDataFacade.SetProgressReward(1, [1]);
        ExploreOnGoingEventControl.AddOnGoingReward(301, ExploreOnGoingEventControl.SetOnGoingReward([new UserItemData(Gold, 5)]), OnGoingRewardType.CountDown);
        // 61 seconds at 60 frames each, one more than the box needs.
        player.Game.RunFrames(61 * 60);
        Assert.Equal([false, true], [NeedsAttention(RedDotType.ExploreCompleteness), NeedsAttention(RedDotType.ExploreCDReward)]);

        static bool NeedsAttention(RedDotType type) => RedDotCtr.I.GetBadge([type]).NeedsAttention;
    }

    [Fact]
    public void TheHonourShopKeepsItsGoodsUntilTheMapChanges()
    {
        // Each of the other places offers the goods whose type is its own number, counted from 1,
        // so their ids are certain.
        var goods = ExploreSystemControl.GetExploreShopID(6);
        // No goods are made for the fourth place, so it may offer any; all others stay in their places.
        Assert.Equal([1, 2, 3, 5, 6], goods.Where(static (_, place) => place != 3));
        Assert.InRange(goods[3], 1, 6);
        ExploreSystemControl.SetExploreShopState(2, 1);
        // Asking again must return the same goods and not draw new ones, and the sold thing stays
        // sold.
        Assert.Equal([.. goods, 1], [.. ExploreSystemControl.GetExploreShopID(6), ExploreSystemControl.GetExploreShopState(2)]);
        ExploreSystemControl.ReSetMap();
        Assert.Equal((6, 0), (ExploreSystemControl.GetExploreShopID(6).Count, ExploreSystemControl.GetExploreShopState(2)));
    }

    [Fact]
    public void AnEventGetsACityForItsGroupOrElseAnyCity()
    {
        // Of the two cities, only the second takes battles, so the result is certain. For the
        // other group, the test asks only that there is a city.
        Assert.Equal(2, ExploreDataFacade.RandomCityID(ExEventGroup.Battle)!.id);
        Assert.NotNull(ExploreDataFacade.RandomCityID(ExEventGroup.Item));
    }

    [Fact]
    public void ANewMapGetsEachEventOnlyOnce()
    {
        List<MapPoint> points = [.. Enumerable.Range(0, 4).Select(static row => new MapPoint(1, row, PointState.Locked, 1000, 0, 0))];
        // The constructor does all the work and changes the points in the list, so the object
        // itself is not needed.
        _ = new MapEventIniter(points);
        // Voyage 1 has two random events for four points. Each is placed once, and the other two
        // points keep the 1000 that they were created with.
        Assert.Equal([301, 302, 1000, 1000], points.Select(static point => point.eventID).Order());
    }

    /// <summary>
    /// Event 301 stands in as the event being answered, which matters for actions that finish it.
    /// </summary>
    private static void ChooseOption(params EAction[] actions)
        => ExploreSystemControl.EventCtrl.InterpreterOption(new EventOption { action = actions }, FindEvent(301));

    private static ExEvent FindEvent(int id) => ExEventDictionary.GetParam(id)!;

    private static void AddTableRows()
    {
        TestRows.AddRows(ExChapterDictionary.Instance, """{"id":1,"Times":20,"eventList":[100,900,200]}""", """{"id":2}""");
        // Only 301, 302 and 303 have a weight; the rows without one can be met through the story
        // alone. Event 102 is not in the story's list, because it is a later part of the chain
        // that starts with 100.
        TestRows.AddRows(
            ExEventDictionary.Instance, """{"id":100,"RepeatType":1}""", """{"id":102,"RepeatType":1}""", """{"id":200,"RepeatType":1}""",
            $$"""{"id":301,"Weight":1,"groupID":1,"Limit_Chapters":[1],"extrainfo":["1","1","{{LastingItemId}}","4"]}""",
            """{"id":302,"Weight":3,"groupID":4,"Limit_Chapters":[1]}""", """{"id":303,"Weight":5,"Limit_Chapters":[2]}""");
        // The number is deliberately that of an event, to show that boxes and events are told
        // apart by their type.
        TestRows.AddRows(ExploreCDRewardDictionary.Instance, """{"id":301,"cdTime":60}""");
        TestRows.AddRows(ExploreMapCityDictionary.Instance, """{"id":1,"GroupId":[1,4]}""", """{"id":2,"GroupId":[5]}""");
        TestRows.AddRows(
            ExploreShopDictionary.Instance, """{"id":1,"goodsType":1}""", """{"id":2,"goodsType":2,"goodsWeight":5}""", """{"id":3,"goodsType":3}""",
            """{"id":4,"goodsType":4,"minVideo":2}""", """{"id":5,"goodsType":5,"minVideo":1}""", """{"id":6,"goodsType":6}""");
    }
}
