/*
 * Checks how tasks and the main story take over points of the map, and what becomes of them when
 * the map changes. A test lays out a map with CreateMapAndEventReader, gives tasks to
 * ExploreEventAllocControl or starts the story through ExploreMainMissionControl, and compares the
 * events now on the points. Talks are the places that get replaced, while shops must stay. Rewards
 * given with a finished task show up in ExploreOnGoingEventControl.
 */
using ExploreSystem.Map;
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class MapTasksTests : IDisposable
{
    private const int TalkEventId = 10, ShopEventId = 11, SearchEventId = 20, CollectEventId = 21, FirstMissionEventId = 90, LastMissionEventId = 91;

    private readonly PlayerRun player = new(prepare: AddTableRows);

    private static ExploreEventAllocControl ExploreEventAllocControl => ExploreSystemControl.EventAllocCtrl;

    private static ExploreMainMissionControl ExploreMainMissionControl => ExploreSystemControl.MainMission;

    private static ExploreOnGoingEventControl ExploreOnGoingEventControl => ExploreSystemControl.EventOnGoingCtrl;

    public void Dispose() => player.Dispose();

    /// <summary>
    /// The counts include tasks that wait. Group Talk has 2, the search task on the map and the
    /// waiting event 90, while the collect task belongs to group 2.
    /// </summary>
    [Fact]
    public void ATaskReplacesATalkOnTheMapUntilTheTaskIsRemoved()
    {
        var events = CreateMapAndEventReader(TalkEventId, ShopEventId, TalkEventId);
        // The list is in groups of three that begin with an event id. The first two tasks use up
        // the two talks.
        ExploreEventAllocControl.AddNextEvent([SearchEventId, 1, 9, CollectEventId, 1, 9, FirstMissionEventId, 1, 9, FirstMissionEventId, 1, 9]);
        // Sorting drops the position, so either talk may hold either task.
        Assert.Equal([ShopEventId, SearchEventId, CollectEventId], events().Order());
        // The third task finds no free talk on the map, so it waits. It was given twice, but waits only once.
        Assert.Equal(
            (1, 2),
            (ExploreEventAllocControl.GetAllocEventCountByUIType(13), ExploreEventAllocControl.GetAllocEventCountByGroupID(ExEventGroup.Talk)));
        // The 5 is the last extrainfo value in the row of the collect event.
        Assert.EndsWith(":0/5", ExploreEventAllocControl.GetCurTaskDes());
        // Tasks can be removed by map point or by a list of event ids. The freed points become
        // talks again, and the waiting third task does not move in.
        ExploreEventAllocControl.RemoveNextEvent(ExploreEventAllocControl.GetMapPointByEventId(CollectEventId));
        ExploreEventAllocControl.RemoveNextEvent([SearchEventId]);
        Assert.Equal([TalkEventId, ShopEventId, TalkEventId], events());
        Assert.Equal((0, ""), (ExploreEventAllocControl.GetAllocEventCountByUIType(13), ExploreEventAllocControl.GetCurTaskDes()));
    }

    [Fact]
    public void TasksAndTheirRewardsMoveToTheNextMap()
    {
        // The only event here is a shop, so the task finds no place and has to wait.
        CreateMapAndEventReader(ShopEventId);
        ExploreEventAllocControl.AddNextEvent([SearchEventId, 1, 9]);
        // The task ends while it has no point on the map. The call returns false, but the 7 gold
        // must not be lost: they are looked for after the next map is set.
        Assert.False(ExploreEventAllocControl.EventAllocFinish(SearchEventId, [new UserItemData(Gold, 7)]));
        var events = CreateMapAndEventReader(ShopEventId, TalkEventId);
        // The second call must neither place the task again nor add a second reward.
        ExploreEventAllocControl.DistributeAllEvent();
        ExploreEventAllocControl.DistributeAllEvent();
        Assert.Equal([ShopEventId, SearchEventId], events());
        // An id of 0 marks a free slot, so this counts the slots in use.
        var runningEventCount = ExploreOnGoingEventControl.OnGoingRewardIds.Count(static id => id != 0);
        Assert.Equal(
            (7, OnGoingRewardType.SearchPeople, 1),
            (Assert.Single(ExploreOnGoingEventControl.GetCDBoxReward(0)).Num, ExploreOnGoingEventControl.OnGoingRewardTypes[0], runningEventCount));
        ExploreSystemControl.Instance.ReSetMap();
        // The reset empties the reward slots, but the task itself is kept.
        Assert.Equal((0, 1), (ExploreOnGoingEventControl.OnGoingRewardIds.Sum(), ExploreEventAllocControl.GetAllocEventCountByUIType(13)));
    }

    /// <summary>
    /// The story has two parts, event 90 and then 91, linked by NextMainMissionID.
    /// CheckHasMainMission puts the current part on a point, and until then the event id is -1.
    /// </summary>
    [Fact]
    public void TheMainStoryGoesFromPointToPointAndEndsOnce()
    {
        var events = CreateMapAndEventReader(ShopEventId, TalkEventId, ShopEventId);
        Assert.Equal(-1, ExploreMainMissionControl.GetMainMissionEventID());
        ExploreMainMissionControl.CheckHasMainMission();
        // The story already has its point, so a repeated check must change nothing.
        ExploreMainMissionControl.CheckHasMainMission();
        Assert.Equal([ShopEventId, FirstMissionEventId, ShopEventId], events());
        // The argument is a main mission id, not an event id. Mission 2 is not the current one
        // yet, so the call is ignored and event 90 stays.
        ExploreMainMissionControl.FinishMainMission(2);
        Assert.Equal(FirstMissionEventId, ExploreMainMissionControl.GetMainMissionEventID());
        ExploreMainMissionControl.FinishMainMission(1);
        Assert.Equal((LastMissionEventId, 1), (ExploreMainMissionControl.GetMainMissionEventID(), events().Count(static id => id == LastMissionEventId)));
        // On a new map, the player gets the same part of the story again.
        ExploreSystemControl.Instance.ReSetMap();
        Assert.Equal(-1, ExploreMainMissionControl.GetMainMissionEventID());
        ExploreMainMissionControl.CheckHasMainMission();
        Assert.Equal(LastMissionEventId, ExploreMainMissionControl.GetMainMissionEventID());
        // Mission 2 names no next mission, so the story is over and another check does not start
        // it again.
        ExploreMainMissionControl.FinishMainMission(2);
        ExploreMainMissionControl.CheckHasMainMission();
        Assert.Equal(-1, ExploreMainMissionControl.GetMainMissionEventID());
    }

    /// <summary>Creates a map with a single way, which leads from a start through these events to the next map.</summary>
    /// <returns>A function that returns the events that the map has by then.</returns>
    private static Func<int[]> CreateMapAndEventReader(params int[] events)
    {
        var map = new MapData();
        map.AddPoint(new MapPoint(0, PointState.completed, (int)MapPointType.Normal, 0, 0));
        // The events fill columns 1 to n in the order given, one point each, and the end point
        // takes column n + 1. No lines are added.
        foreach (var (place, id) in events.Index())
            map.AddPoint(new MapPoint(place + 1, 0, PointState.Locked, id, 0, 0));
        map.AddPoint(new MapPoint(events.Length + 1, 0, PointState.unLock, (int)MapPointType.Refresh, 0, 0));
        map.Current = map.FindPoint(0);
        ExploreSystemControl.MapCtrl.MapData = map;
        // Reads the map created here, not the control's current one, so after ReSetMap the tests
        // ask the controls instead. The start and end points are cut off, which makes the result
        // line up with the events passed in.
        return () => [.. map.AllPoints.Skip(1).SkipLast(1).Select(static point => point.eventID)];
    }

    /// <summary>
    /// The ids must agree across the tables: the chapter names mission 1, that one names mission 2,
    /// and both name events that have rows below. The search and collect events are told apart by
    /// uiType, 13 and 14.
    /// </summary>
    private static void AddTableRows()
    {
        TestRows.AddRows(ExChapterDictionary.Instance, """{"id":1,"mainmissionID":1}""");
        TestRows.AddRows(ExMainMissionDictionary.Instance, """{"id":1,"ExEventID":90,"NextMainMissionID":2}""", """{"id":2,"ExEventID":91}""");
        TestRows.AddRows(
            ExEventDictionary.Instance, """{"id":1}""", """{"id":10,"groupID":1}""", """{"id":11,"groupID":3}""", """{"id":20,"groupID":1,"uiType":13}""",
            """{"id":21,"groupID":2,"uiType":14,"extrainfo":["0","0","1071","5"]}""", """{"id":90,"groupID":1}""", """{"id":91,"groupID":1}""");
    }
}
