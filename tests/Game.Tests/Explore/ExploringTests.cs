using ExploreSystem.Map;
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ExploringTests : IDisposable
{
    private const int LastingItem = 1071, JourneyItem = 100001;

    private readonly PlayerRun player = new(prepare: PutRows);

    private static ExploreSystemControl Exploring => ExploreSystemControl.Instance;

    private static ExploreDataFacade Data => ExploreSystemControl.DataFacade;

    private static ExploreOnGoingEventControl Waiting => ExploreSystemControl.EventOnGoingCtrl;

    private static UserItemControl Bag => UserItemControl.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void VoyageEventsFollowTheStoryFirstAndThenAreRandom()
    {
        Assert.Single(player.Game.Errors, static line => line.Contains("900", StringComparison.Ordinal));
        Assert.Equal(100, Data.RandomExEvent()!.id);
        // Leaving a later part of a chain of events counts as if the whole chain had been met.
        Exploring.LeaveEvent(Event(102));
        Assert.Equal(200, Data.RandomExEvent()!.id);
        Exploring.FinishEvent(Event(200));
        var drawn = Enumerable.Range(0, 4000).Select(static _ => Data.RandomExEvent()!.id).CountBy(static id => id).ToDictionary();
        Assert.Equal([301, 302], drawn.Keys.Order());
        Assert.InRange(drawn[302] / (double)drawn[301], 2.6, 3.4);

        Data.Temp_SetData("Market", 5);
        Data.ChangeChapter(2);
        Assert.Equal((303, 0, 1), (Data.RandomExEvent()!.id, Data.Temp_GetData("Market"), Exploring.GetMapRefreshTime()));
        Data.ChangeChapter(2);
        Assert.Equal((1, 2), (Exploring.GetMapRefreshTime(), Data.GetChapterExploreTimes(1)));
    }

    [Theory]
    [InlineData(1, 7, 35)]
    [InlineData(1, 25, 100)]
    [InlineData(2, 9, 0)]
    [InlineData(99, 9, 0)]
    public void ProgressIsTheShareOfTheVoyagesFlights(int chapter, int flights, int progress)
    {
        for (var i = 0; i < flights; i++)
            Data.AddChapterExploreTimes(chapter);
        Assert.Equal(progress, Data.GetProgress(chapter));
    }

    [Fact]
    public void KillingTheGameDuringAnEventLosesNothingAndPaysOnce()
    {
        var (fuel, gold) = (Data.Fuel, Bag.GetItemNum(Gold));
        // First, the program is killed in the middle of an event.
        Data.UseFule();
        Wait();
        Kill();
        Assert.Equal((fuel, 0), (Data.Fuel, Data.GetChapterExploreTimes(1)));

        // Then it is killed while the reward is still shown.
        Data.UseFule();
        Answer(new EAction(EActionKey.Give, $"{Gold}", "50"), new EAction(EActionKey.AddTempData, "Seen", "1"), new EAction(EActionKey.FinishEvent));
        Wait();
        for (var starts = 0; starts < 2; starts++)
        {
            Kill();
            Assert.Equal((fuel - 1, 1, 1, gold + 50), (Data.Fuel, Data.GetChapterExploreTimes(1), Data.Temp_GetData("Seen"), Bag.GetItemNum(Gold)));
        }

        void Wait() => player.Game.Frame(60);

        void Kill()
        {
            player.StartAgain(static () => Arrival.IsHomeReady);
            PutRows();
        }
    }

    [Fact]
    public void EachAccountHasItsOwnVoyage()
    {
        player.Return(user: "7");
        Data.SetData("Seen", 3);
        Waiting.AddOnGoingReward(301, Waiting.SetOnGoingReward([new UserItemData(Gold, 5)]), OnGoingRewardType.SearchPeople);
        player.Return(user: "8");
        Assert.Equal((0, 0, -1), (Data.GetData("Seen"), Waiting.OnGoingRewardIds.Sum(), Waiting.GetOnGoingIndex(301)));
        player.Return(user: "7");
        Assert.Equal((3, 0, Gold), (Data.GetData("Seen"), Waiting.GetOnGoingIndex(301), Assert.Single(Waiting.GetCDBoxReward(0)).ID));
    }

    [Fact]
    public void FuelGainedDuringALoginIsAddedToTheSavedFuel()
    {
        ExploreDataManager.ExploreSave = """{"m_ExChapterID":2,"m_Fuel":7}""";
        Data.SaveData();
        Assert.Equal((1, 10), (Data.ExChapterID, Data.Fuel));
        Data.AddFule(5);
        Exploring.InitModel();
        Assert.Equal((2, 12), (Data.ExChapterID, Data.Fuel));
    }

    [Theory]
    [InlineData("far", 10, 0, true)]
    [InlineData("""{"m_Fuel":7,"Event_Data":"lost"}""", 7, 0, true)]
    [InlineData("""{"m_Fuel":7,"Event_Data":[{"n":"Seen","v":3}]}""", 7, 3, false)]
    [InlineData("", 10, 0, false)]
    public void ADamagedExploreSaveIsKeptAside(string text, int fuel, int seen, bool isKept)
    {
        player.Game.Errors.Clear();
        ExploreDataManager.ExploreSave = text;
        Exploring.InitModel();
        Data.SaveData();
        Assert.Equal((fuel, seen), (Data.Fuel, Data.GetData("Seen")));
        Assert.Equal(isKept ? text : "", FileCryptoHelper.ReadLocalDataFile("ExploreSave_aside1", isOfUser: true));
        Assert.Equal(isKept, player.Game.Errors.Exists(static line => line.Contains("explorations", StringComparison.Ordinal)));
    }

    [Fact]
    public void EventAnswersRunTheActionsOfTheirRows()
    {
        LastingItem.Hold(1);
        JourneyItem.Hold(9);
        Answer(
            new EAction(EActionKey.AddHonour, "20"), new EAction(EActionKey.Take, $"{LastingItem}", "3"), new EAction(EActionKey.Clear, $"{Renown}"),
            new EAction(EActionKey.SetData, "Friend", "4"),
            new EAction(EActionKey.AddData, "Friend", "-1"),
            new EAction(EActionKey.AddHonour, "much"),
            new EAction((EActionKey)999, "1"),
            new EAction(EActionKey.AddFuel, "-99"));
        Assert.Equal((20, 0, 3, 0), (Data.Honour, Bag.GetItemNum(LastingItem), Data.GetData("Friend"), Data.Fuel));
        Answer(new EAction(EActionKey.Give, $"{Renown}", "50", "2001"));
        var reward = Assert.Single(TempDataManager.Instance.GetMyTempPackages());
        Assert.Equal((Renown, 50, 20), (reward.mItemID, reward.mItemNum, Data.Honour));
    }

    [Fact]
    public void RewardsWaitInSlotsOfTheirOwn()
    {
        UserItemData[] items = [.. Enumerable.Range(1, 12).Select(static count => new UserItemData(Gold, count))];
        Assert.Equal(-1, Waiting.SetOnGoingReward([]));
        // The box and the events have the same number, 301, but each gets a slot of its own.
        foreach (var type in (OnGoingRewardType[])[OnGoingRewardType.CountDown, OnGoingRewardType.Collect, OnGoingRewardType.SearchPeople])
            Waiting.AddOnGoingReward(301, Waiting.SetOnGoingReward(items), type);
        Assert.Equal((10, 2, 0), (Waiting.GetCDBoxReward(0).Count, Waiting.GetOnGoingEvent(ExEventGroup.Talk), Waiting.CountReadyBoxes()));
        Assert.Equal((LastingItem, 4), Assert.Single(Waiting.GetCollectItems()) is var wanted ? (wanted.ID, wanted.Num) : default);

        Waiting.RemoveOnGoingReward(301);
        Assert.Equal([301, 0, 301], Waiting.OnGoingRewardIds[..3]);
        Assert.Equal(1, Waiting.SetOnGoingReward(items));
        while (!Waiting.CDBoxIsFull())
            Waiting.SetOnGoingReward(items);
        Assert.Equal(-1, Waiting.SetOnGoingReward(items));

        CountdownControl.I.AdvanceCDData(ExploreOnGoingEventControl.GetCountdownKey(0), 60, checkOnly: false);
        Assert.Equal(1, Waiting.CountReadyBoxes());
        Waiting.ObtainRewards(0);
        Waiting.ObtainRewards(0);
        Assert.Equal((55, 0), (TempDataManager.Instance.GetMyTempPackages().Sum(static package => package.mItemNum), Waiting.CountReadyBoxes()));
    }

    [Fact]
    public void BadgesAppearForFuelProgressAndReadyRewards()
    {
        Assert.False(Calls(RedDotType.ExploreFuelEnough));
        PlayDataManager.Instance.SetMissionPass(MissionDictionary.GetParam(HomeControl.GetUIUnlock(UIEnum.ExploreUI))!);
        Assert.Equal([true, false, false], [Calls(RedDotType.ExploreFuelEnough), Calls(RedDotType.ExploreCompleteness), Calls(RedDotType.ExploreCDReward)]);
        Data.AddFule(-Data.Fuel);
        for (var i = 0; i < 11; i++)
            Exploring.LeaveEvent(Event(301));
        // Two quarters of the voyage are reached, and the badge stays until the rewards of both are taken.
        Data.SetProgressReward(1, [2]);
        Assert.Equal([false, true], [Calls(RedDotType.ExploreFuelEnough), Calls(RedDotType.ExploreCompleteness)]);
        Data.SetProgressReward(1, [1]);
        Waiting.AddOnGoingReward(301, Waiting.SetOnGoingReward([new UserItemData(Gold, 5)]), OnGoingRewardType.CountDown);
        player.Game.Frame(61 * 60);
        Assert.Equal([false, true], [Calls(RedDotType.ExploreCompleteness), Calls(RedDotType.ExploreCDReward)]);

        static bool Calls(RedDotType type) => RedDotCtr.I.GetBadge([type]).Calls;
    }

    [Fact]
    public void TheHonourShopKeepsItsGoodsUntilTheMapChanges()
    {
        var goods = Exploring.GetExploreShopID(6);
        // No goods are made for the fourth place, so it may offer any; all others stay in their places.
        Assert.Equal([1, 2, 3, 5, 6], goods.Where(static (_, place) => place != 3));
        Assert.InRange(goods[3], 1, 6);
        Exploring.SetExploreShopState(2, 1);
        Assert.Equal([.. goods, 1], [.. Exploring.GetExploreShopID(6), Exploring.GetExploreShopState(2)]);
        Exploring.ReSetMap();
        Assert.Equal((6, 0), (Exploring.GetExploreShopID(6).Count, Exploring.GetExploreShopState(2)));
    }

    [Fact]
    public void AnEventGetsACityForItsGroupOrElseAnyCity()
    {
        Assert.Equal(2, Data.RandomCityID(ExEventGroup.Battle)!.id);
        Assert.NotNull(Data.RandomCityID(ExEventGroup.Item));
    }

    [Fact]
    public void ANewMapGetsEachEventOnlyOnce()
    {
        List<MapPoint> points = [.. Enumerable.Range(0, 4).Select(static row => new MapPoint(1, row, PointState.Locked, 1000, 0, 0))];
        _ = new MapEventIniter(points);
        Assert.Equal([301, 302, 1000, 1000], points.Select(static point => point.eventID).Order());
    }

    private static void Answer(params EAction[] actions) => ExploreSystemControl.EventCtrl.InterpreterOption(new EventOption { action = actions }, Event(301));

    private static ExEvent Event(int id) => ExEventDictionary.GetParam(id)!;

    private static void PutRows()
    {
        TestRows.Put(ExChapterDictionary.Instance, """{"id":1,"Times":20,"eventList":[100,900,200]}""", """{"id":2}""");
        TestRows.Put(
            ExEventDictionary.Instance, """{"id":100,"RepeatType":1}""", """{"id":102,"RepeatType":1}""", """{"id":200,"RepeatType":1}""",
            $$"""{"id":301,"Weight":1,"groupID":1,"Limit_Chapters":[1],"extrainfo":["1","1","{{LastingItem}}","4"]}""",
            """{"id":302,"Weight":3,"groupID":4,"Limit_Chapters":[1]}""", """{"id":303,"Weight":5,"Limit_Chapters":[2]}""");
        TestRows.Put(ExploreCDRewardDictionary.Instance, """{"id":301,"cdTime":60}""");
        TestRows.Put(ExploreMapCityDictionary.Instance, """{"id":1,"GroupId":[1,4]}""", """{"id":2,"GroupId":[5]}""");
        TestRows.Put(
            ExploreShopDictionary.Instance, """{"id":1,"goodsType":1}""", """{"id":2,"goodsType":2,"goodsWeight":5}""", """{"id":3,"goodsType":3}""",
            """{"id":4,"goodsType":4,"minVideo":2}""", """{"id":5,"goodsType":5,"minVideo":1}""", """{"id":6,"goodsType":6}""");
    }
}
