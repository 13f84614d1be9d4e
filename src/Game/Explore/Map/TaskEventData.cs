using Proj_pavik;

namespace ExploreSystem.Map;

/// <summary>A task of the explore mode. It replaces the event of a point on the map, or waits until there is a point for it.</summary>
public sealed class TaskEventData(int mapPointId, int originalEventId, int newEventId, int min, int max)
{
    /// <summary>The point at which the task is placed; 0 while it waits for one.</summary>
    public int mapPointId = mapPointId;

    /// <summary>The event that the point gets back after the task.</summary>
    public int originalEventId = originalEventId;

    public readonly int newEventId = newEventId;

    /// <summary>The least number of columns ahead of the player at which the task can be placed.</summary>
    public readonly int min = min;

    /// <summary>The greatest number of columns ahead of the player at which the task can be placed.</summary>
    public readonly int max = max;

    /// <summary>Pairs of item id and count; empty if the player gets the event's own rewards.</summary>
    public readonly List<int> rewards = [];

    public bool IsPlaced => mapPointId > 0;

    public ExEvent? Event => ExEventDictionary.GetParam(newEventId);

    public void AddRewardItems(UserItemData item) => rewards.AddRange([item.ID, item.Num]);
}
