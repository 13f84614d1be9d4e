using ExploreSystem.Map;

namespace Proj_pavik;

/// <summary>Places tasks and events of the main story on points of the map that the player hasn't reached yet.</summary>
public sealed class ExploreEventAllocControl
{
    private readonly ExploreEvent_Quest quest = new();

    private static ExploreMapControl ExploreMapControl => ExploreSystemControl.MapCtrl;

    /// <summary>Adds new tasks. They wait if there is no point for them on the map.</summary>
    /// <param name="tasks">Groups of three numbers: an event, and how many columns ahead of the player it is placed, at least and at most.</param>
    public void AddNextEvent(IReadOnlyList<int> tasks)
    {
        foreach (var task in tasks.Chunk(3))
        {
            if (task is not [var eventId, var min, var max])
                continue;
            var point = quest.FindTaskPoint(min, max);
            quest.AddNextEvent(point?.id ?? 0, point?.eventID ?? 0, eventId, min, max);
            if (point is not null)
                ExploreEvent_Quest.PlaceTask(point, eventId);
        }
    }

    /// <inheritdoc cref="ExploreEvent_Quest.DistributeAllEvent"/>
    public void DistributeAllEvent() => quest.DistributeAllEvent();

    public void RemoveNextEvent(IReadOnlyList<int> events)
    {
        foreach (var id in events)
            quest.RemoveNextEvent(id);
    }

    public void RemoveNextEvent(MapPoint? point)
    {
        if (point is not null)
            quest.RemoveNextEvent(point);
    }

    /// <inheritdoc cref="ExploreEvent_Quest.ClearOnGoingEvent"/>
    public void ClearOnGoingEvent() => quest.ClearOnGoingEvent();

    /// <inheritdoc cref="ExploreEvent_Quest.EventAllocFinish"/>
    public bool EventAllocFinish(int eventId, IReadOnlyList<UserItemData> items) => quest.EventAllocFinish(eventId, items);

    /// <summary>Returns how many tasks have an event that is shown in a certain kind of panel.</summary>
    public int GetAllocEventCountByUIType(int uiType) => quest.GetAllocEventCountByUIType(uiType);

    /// <summary>How many tasks have an event of this group.</summary>
    public int GetAllocEventCountByGroupID(ExEventGroup group) => quest.GetAllocEventCountByGroupID(group);

    /// <summary>The point at which the task of the event is placed.</summary>
    public MapPoint? GetMapPointByEventId(int eventId) => quest.GetMapPointByEventId(eventId);

    /// <summary>The player's progress in the present collecting task, as a text; empty if there is no such task.</summary>
    public string GetCurTaskDes()
    {
        if (quest.GetTaskEvent() is not { } task || STRItemDictionary.GetParam(ExeventExtra.GetInt(task, 2)) is not { } item)
            return "";
        return $"{LangText.GetText("Collect")}{LangText.GetText(item.Name)}:{UserItemControl.I.GetItemNum(item.id)}/{ExeventExtra.GetInt(task, 3)}";
    }

    /// <summary>Places an event of the main story on the map, if possible on a point without a task.</summary>
    public void AllocMissionsEvent(ExEventGroup group, int eventId)
    {
        var points = ExploreMapControl.FindMissionPoints(group, 1);
        if ((points.Find(point => !quest.QuestInList(point)) ?? points.FirstOrDefault()) is not { } place)
            return;
        ExploreMapControl.PlaceMission(place, eventId);
        ExploreMapControl.RefreshMap();
    }
}
