using ExploreSystem.Map;
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class MapTasksTests : IDisposable
{
    private const int Talk = 10, Shop = 11, Search = 20, Collect = 21, FirstMission = 90, LastMission = 91;

    private readonly PlayerRun player = new(prepare: PutRows);

    private static ExploreEventAllocControl Tasks => ExploreSystemControl.EventAllocCtrl;

    private static ExploreMainMissionControl Story => ExploreSystemControl.MainMission;

    private static ExploreOnGoingEventControl Waiting => ExploreSystemControl.EventOnGoingCtrl;

    public void Dispose() => player.Dispose();

    [Fact]
    public void ATaskReplacesATalkOnTheMapUntilTheTaskIsRemoved()
    {
        var events = PutMap(Talk, Shop, Talk);
        Tasks.AddNextEvent([Search, 1, 9, Collect, 1, 9, FirstMission, 1, 9, FirstMission, 1, 9]);
        Assert.Equal([Shop, Search, Collect], events().Order());
        // The third task finds no free talk on the map, so it waits. It was given twice, but waits only once.
        Assert.Equal((1, 2), (Tasks.GetAllocEventCountByUIType(13), Tasks.GetAllocEventCountByGroupID(ExEventGroup.Talk)));
        Assert.EndsWith(":0/5", Tasks.GetCurTaskDes());
        Tasks.RemoveNextEvent(Tasks.GetMapPointByEventId(Collect));
        Tasks.RemoveNextEvent([Search]);
        Assert.Equal([Talk, Shop, Talk], events());
        Assert.Equal((0, ""), (Tasks.GetAllocEventCountByUIType(13), Tasks.GetCurTaskDes()));
    }

    [Fact]
    public void TasksAndTheirRewardsMoveToTheNextMap()
    {
        PutMap(Shop);
        Tasks.AddNextEvent([Search, 1, 9]);
        Assert.False(Tasks.EventAllocFinish(Search, [new UserItemData(Gold, 7)]));
        var events = PutMap(Shop, Talk);
        Tasks.DistributeAllEvent();
        Tasks.DistributeAllEvent();
        Assert.Equal([Shop, Search], events());
        Assert.Equal(
            (7, OnGoingRewardType.SearchPeople, 1),
            (Assert.Single(Waiting.GetCDBoxReward(0)).Num, Waiting.OnGoingRewardTypes[0], Waiting.OnGoingRewardIds.Count(static id => id != 0)));
        ExploreSystemControl.Instance.ReSetMap();
        Assert.Equal((0, 1), (Waiting.OnGoingRewardIds.Sum(), Tasks.GetAllocEventCountByUIType(13)));
    }

    [Fact]
    public void TheMainStoryGoesFromPointToPointAndEndsOnce()
    {
        var events = PutMap(Shop, Talk, Shop);
        Assert.Equal(-1, Story.GetMainMissionEventID());
        Story.CheckHasMainMission();
        Story.CheckHasMainMission();
        Assert.Equal([Shop, FirstMission, Shop], events());
        Story.FinishMainMission(2);
        Assert.Equal(FirstMission, Story.GetMainMissionEventID());
        Story.FinishMainMission(1);
        Assert.Equal((LastMission, 1), (Story.GetMainMissionEventID(), events().Count(static id => id == LastMission)));
        // On a new map, the player gets the same part of the story again.
        ExploreSystemControl.Instance.ReSetMap();
        Assert.Equal(-1, Story.GetMainMissionEventID());
        Story.CheckHasMainMission();
        Assert.Equal(LastMission, Story.GetMainMissionEventID());
        Story.FinishMainMission(2);
        Story.CheckHasMainMission();
        Assert.Equal(-1, Story.GetMainMissionEventID());
    }

    /// <summary>Creates a map with a single way, which leads from a start through these events to the next map.</summary>
    /// <returns>A function that returns the events that the map has by then.</returns>
    private static Func<int[]> PutMap(params int[] events)
    {
        var map = new MapData();
        map.AddPoint(new MapPoint(0, PointState.completed, (int)MapPointType.Normal, 0, 0));
        foreach (var (place, id) in events.Index())
            map.AddPoint(new MapPoint(place + 1, 0, PointState.Locked, id, 0, 0));
        map.AddPoint(new MapPoint(events.Length + 1, 0, PointState.unLock, (int)MapPointType.Refresh, 0, 0));
        map.Current = map.FindPoint(0);
        ExploreSystemControl.MapCtrl.MapData = map;
        return () => [.. map.AllPoints.Skip(1).SkipLast(1).Select(static point => point.eventID)];
    }

    private static void PutRows()
    {
        TestRows.Put(ExChapterDictionary.Instance, """{"id":1,"mainmissionID":1}""");
        TestRows.Put(ExMainMissionDictionary.Instance, """{"id":1,"ExEventID":90,"NextMainMissionID":2}""", """{"id":2,"ExEventID":91}""");
        TestRows.Put(
            ExEventDictionary.Instance, """{"id":1}""", """{"id":10,"groupID":1}""", """{"id":11,"groupID":3}""", """{"id":20,"groupID":1,"uiType":13}""",
            """{"id":21,"groupID":2,"uiType":14,"extrainfo":["0","0","1071","5"]}""", """{"id":90,"groupID":1}""", """{"id":91,"groupID":1}""");
    }
}
