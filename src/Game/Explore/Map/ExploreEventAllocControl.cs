using ExploreSystem.Map;

namespace Proj_pavik;

/// <summary>Puts tasks and the main story on the map of points, ahead of the player.</summary>
public sealed class ExploreEventAllocControl
{
    private readonly ExploreEvent_Quest quest = new();

    private static ExploreMapControl Map => ExploreSystemControl.MapCtrl;

    /// <summary>New tasks, which wait if there is no room for them.</summary>
    /// <param name="tasks">By turns an event, and how many columns ahead it comes at least and at most.</param>
    public void AddNextEvent(IReadOnlyList<int> tasks)
    {
        foreach (var task in tasks.Chunk(3))
        {
            if (task is not [var eventId, var min, var max])
                continue;
            var point = quest.FindPlace(min, max);
            quest.AddNextEvent(point?.id ?? 0, point?.eventID ?? 0, eventId, min, max);
            if (point is not null)
                ExploreEvent_Quest.Take(point, eventId);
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

    /// <summary>How many tasks have a panel of that kind.</summary>
    public int GetAllocEventCountByUIType(int uiType) => quest.GetAllocEventCountByUIType(uiType);

    /// <summary>How many tasks are of the group.</summary>
    public int GetAllocEventCountByGroupID(ExEventGroup group) => quest.GetAllocEventCountByGroupID(group);

    /// <summary>Where the event's task stands.</summary>
    public MapPoint? GetMapPointByEventId(int eventId) => quest.GetMapPointByEventId(eventId);

    /// <summary>How far the player is with what the present task collects; empty without one.</summary>
    public string GetCurTaskDes()
    {
        if (quest.GetTaskEvent() is not { } task || STRItemDictionary.GetParam(ExeventExtra.GetInt(task, 2)) is not { } item)
            return "";
        return $"{LangText.GetText("Collect")}{LangText.GetText(item.Name)}:{UserItemControl.I.GetItemNum(item.id)}/{ExeventExtra.GetInt(task, 3)}";
    }

    /// <summary>Puts an event of the main story on the map, at best where no task stands.</summary>
    public void AllocMissionsEvent(ExEventGroup group, int eventId)
    {
        var points = Map.FindMissionPoints(group, 1);
        if ((points.Find(point => !quest.QuestInList(point)) ?? points.FirstOrDefault()) is not { } place)
            return;
        Map.SetMission(place, eventId);
        Map.RefreshMap();
    }
}
