using Proj_pavik;
using Proj_pavik.UI.MainMenu;

namespace ExploreSystem.Map;

/// <summary>All tasks of the player, and the points of the map at which they are placed.</summary>
public sealed class ExploreEvent_Quest
{
    private const int CollectTaskUiType = 14;

    private readonly List<TaskEventData> tasks = [];

    private static ExploreMapControl ExploreMapControl => ExploreSystemControl.MapCtrl;

    private static ExploreOnGoingEventControl ExploreOnGoingEventControl => ExploreSystemControl.EventOnGoingCtrl;

    private IEnumerable<TaskEventData> PlacedTasks => tasks.Where(static task => task.IsPlaced);

    public static bool IsTaskEvent(ExEvent row) => row.uiType == CollectTaskUiType;

    /// <summary>Adds a task. A task that already waits for a point isn't added again.</summary>
    public void AddNextEvent(int mapPointId, int originalEventId, int newEventId, int min, int max)
    {
        if (mapPointId != 0 || !tasks.Exists(task => task.newEventId == newEventId))
            tasks.Add(new TaskEventData(mapPointId, originalEventId, newEventId, min, max));
    }

    public bool QuestInList(MapPoint point) => PlacedTasks.Any(task => task.mapPointId == point.id);

    /// <summary>Removes all tasks with this event.</summary>
    public void RemoveNextEvent(int eventId) => RemoveTasks(task => task.newEventId == eventId);

    /// <summary>Removes the task from this point.</summary>
    public void RemoveNextEvent(MapPoint point) => RemoveTasks(task => task.IsPlaced && task.mapPointId == point.id);

    public void ClearAllEvent() => RemoveTasks(static _ => true);

    /// <summary>Takes all tasks off their points, for instance for a new map. They wait for a point again.</summary>
    public void ClearOnGoingEvent()
    {
        foreach (var task in PlacedTasks)
        {
            ExploreOnGoingEventControl.RemoveOnGoingReward(task.newEventId);
            task.mapPointId = 0;
            task.originalEventId = 0;
        }
    }

    /// <summary>Adds items to the reward of a task.</summary>
    /// <returns>Whether the task is placed on the map.</returns>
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

    /// <summary>Returns the event of the first task on the map for which the player has to collect something.</summary>
    public ExEvent? GetTaskEvent()
        => PlacedTasks.Select(static task => ExploreMapControl.FindPointById(task.mapPointId)).OfType<MapPoint>()
            .Select(static point => ExEventDictionary.GetParam(point.eventID)).OfType<ExEvent>()
            .FirstOrDefault(IsTaskEvent);

    public MapPoint? GetMapPointByEventId(int eventId)
        => PlacedTasks.FirstOrDefault(task => task.newEventId == eventId) is { } task ? ExploreMapControl.FindPointById(task.mapPointId) : null;

    /// <summary>Places all tasks on the map, as far as there are points for them, and stores the rewards of the placed ones.</summary>
    public void DistributeAllEvent()
    {
        ClearOnGoingEvent();
        foreach (var task in tasks)
            if (FindTaskPoint(task.min, task.max) is { } point)
            {
                task.mapPointId = point.id;
                task.originalEventId = point.eventID;
                PlaceTask(point, task.newEventId);
                StoreReward(task);
            }
    }

    /// <summary>Returns a random point in a range of columns ahead of the player. The event of the point is one that a task can replace.</summary>
    public MapPoint? FindTaskPoint(int min, int max) => Utils_Random.ShuffleList(ExploreMapControl.FindNextPointsByCol(min, max)).Find(CanHoldTask);

    /// <summary>Puts the event of a task on a point, and makes the point visible to the player.</summary>
    public static void PlaceTask(MapPoint point, int eventId)
    {
        point.eventID = eventId;
        if (point.state == PointState.Locked)
            point.state = PointState.unLock;
    }

    // A completed point can't be played again, so it gets no task.
    private bool CanHoldTask(MapPoint point)
        => point.state != PointState.completed && !QuestInList(point)
            && ExEventDictionary.GetParam(point.eventID) is { groupID: ExEventGroup.Talk or ExEventGroup.Battle } row && !ExeventExtra.IsMain(row);

    private void RemoveTasks(Predicate<TaskEventData> isOver)
    {
        // Goes from the last task to the first, so that a point with several tasks gets back the event that it had at first.
        for (var i = tasks.Count - 1; i >= 0; i--)
        {
            var task = tasks[i];
            if (!isOver(task))
                continue;
            // If the main story has put another event on the task's point, that event stays.
            if (task.IsPlaced && ExploreMapControl.FindPointById(task.mapPointId) is { } point && point.eventID == task.newEventId)
                point.eventID = task.originalEventId;
            tasks.RemoveAt(i);
        }
    }

    private static void StoreReward(TaskEventData task)
    {
        if (task.Event is not { } row)
            return;
        var firstPool = IsTaskEvent(row) ? CollectEventUI.FirstPoolIndex : ErrandEventUI.FirstPoolIndex;
        UserItemData[] items = task.rewards.Count > 0
            ? [.. task.rewards.Chunk(2).Select(static pair => new UserItemData(pair[0], pair[1]))]
            : ExeventExtra.PickRandomItems(row, firstPool);
        if (ExploreOnGoingEventControl.SetOnGoingReward(items) is >= 0 and var slot)
            ExploreOnGoingEventControl.AddOnGoingReward(row.id, slot, GetRewardType(row));
    }

    private static OnGoingRewardType GetRewardType(ExEvent row) => row.uiType switch
    {
        13 => OnGoingRewardType.SearchPeople,
        27 => OnGoingRewardType.DeliverGoods,
        _ => OnGoingRewardType.Unknow,
    };
}
