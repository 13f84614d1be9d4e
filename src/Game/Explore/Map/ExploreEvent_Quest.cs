using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace ExploreSystem.Map;

/// <summary>All tasks of the player, and the points of the map that they have taken.</summary>
public sealed class ExploreEvent_Quest
{
    private const int CollectTask = 14;

    private readonly List<TaskEventData> tasks = [];

    private static ExploreMapControl Map => ExploreSystemControl.MapCtrl;

    private static ExploreOnGoingEventControl Waiting => ExploreSystemControl.EventOnGoingCtrl;

    private IEnumerable<TaskEventData> Placed => tasks.Where(static task => task.IsPlaced);

    public static bool IsTaskEvent(ExEvent row) => row.uiType == CollectTask;

    /// <summary>Notes a task. One that waits for a point comes only once.</summary>
    public void AddNextEvent(int mapPointId, int originalEventId, int newEventId, int min, int max)
    {
        if (mapPointId != 0 || !tasks.Exists(task => task.newEventId == newEventId))
            tasks.Add(new TaskEventData(mapPointId, originalEventId, newEventId, min, max));
    }

    public bool QuestInList(MapPoint point) => Placed.Any(task => task.mapPointId == point.id);

    /// <summary>Ends all tasks with the event.</summary>
    public void RemoveNextEvent(int eventId) => Remove(task => task.newEventId == eventId);

    /// <summary>Ends the task on the point.</summary>
    public void RemoveNextEvent(MapPoint point) => Remove(task => task.IsPlaced && task.mapPointId == point.id);

    public void ClearAllEvent() => Remove(static _ => true);

    /// <summary>All tasks wait for a point again, as for a new map.</summary>
    public void ClearOnGoingEvent()
    {
        foreach (var task in Placed)
        {
            Waiting.RemoveOnGoingReward(task.newEventId);
            (task.mapPointId, task.originalEventId) = (0, 0);
        }
    }

    /// <summary>Adds to what a task brings.</summary>
    /// <returns>Whether it is on the map.</returns>
    public bool EventAllocFinish(int eventId, IReadOnlyList<UserItemData> items)
    {
        foreach (var task in tasks.Where(task => task.newEventId == eventId))
        {
            foreach (var item in items)
                task.AddRewardItems(item);
            if (task.IsPlaced)
                return true;
        }

        return false;
    }

    public int GetAllocEventCountByGroupID(ExEventGroup group) => tasks.Count(task => task.Event?.groupID == group);

    public int GetAllocEventCountByUIType(int uiType) => tasks.Count(task => task.Event?.uiType == uiType);

    /// <summary>The first task on the map that collects something.</summary>
    public ExEvent? GetTaskEvent()
        => Placed.Select(static task => Map.FindPointById(task.mapPointId)).OfType<MapPoint>().Select(static point => ExEventDictionary.GetParam(point.eventID)).FirstOrDefault(static row => row is not null && IsTaskEvent(row));

    public MapPoint? GetMapPointByEventId(int eventId) => Placed.FirstOrDefault(task => task.newEventId == eventId) is { } task ? Map.FindPointById(task.mapPointId) : null;

    /// <summary>Looks for a point for every task, and keeps the rewards of those that find one.</summary>
    public void DistributeAllEvent()
    {
        ClearOnGoingEvent();
        foreach (var task in tasks)
            if (FindPlace(task.min, task.max) is { } point)
            {
                (task.mapPointId, task.originalEventId) = (point.id, point.eventID);
                Take(point, task.newEventId);
                KeepReward(task);
            }
    }

    /// <summary>A point by chance, so many columns ahead, whose event may give way to a task.</summary>
    public MapPoint? FindPlace(int min, int max) => Utils_Random.ShuffleList(Map.FindNextPointsByCol(min, max)).Find(MayTake);

    /// <summary>Puts a task's event on the point, which the player sees from now on.</summary>
    public static void Take(MapPoint point, int eventId)
    {
        point.eventID = eventId;
        if (point.state == PointState.Locked)
            point.state = PointState.unLock;
    }

    // Nobody can play what comes to a point that is done.
    private bool MayTake(MapPoint point)
        => point.state != PointState.completed && !QuestInList(point)
            && ExEventDictionary.GetParam(point.eventID) is { groupID: ExEventGroup.Talk or ExEventGroup.Battle } row && !ExeventExtra.IsMain(row);

    private void Remove(Predicate<TaskEventData> isOver)
    {
        // The last that came to a point goes first.
        for (var i = tasks.Count - 1; i >= 0; i--)
        {
            var task = tasks[i];
            if (!isOver(task))
                continue;
            // The main story may have taken its point.
            if (task.IsPlaced && Map.FindPointById(task.mapPointId) is { } point && point.eventID == task.newEventId)
                point.eventID = task.originalEventId;
            tasks.RemoveAt(i);
        }
    }

    private static void KeepReward(TaskEventData task)
    {
        if (task.Event is not { } row)
            return;
        UserItemData[] items = task.rewards.Count > 0
            ? [.. task.rewards.Chunk(2).Select(static pair => new UserItemData(pair[0], pair[1]))]
            : ExeventExtra.DrawItems(row, IsTaskEvent(row) ? CollectEventUI.FirstPool : ErrandEventUI.FirstPool);
        if (Waiting.SetOnGoingReward(items) is >= 0 and var slot)
            Waiting.AddOnGoingReward(row.id, slot, TypeOf(row));
    }

    private static OnGoingRewardType TypeOf(ExEvent row) => row.uiType switch
    {
        13 => OnGoingRewardType.SearchPeople,
        27 => OnGoingRewardType.DeliverGoods,
        _ => OnGoingRewardType.Unknow,
    };
}
