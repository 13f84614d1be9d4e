using Proj_pavik;

namespace ExploreSystem.Map;

/// <summary>A task that stands in place of a point's event, or waits for a point.</summary>
public sealed class TaskEventData(int mapPointId, int originalEventId, int newEventId, int min, int max)
{
    /// <summary>0 while it waits.</summary>
    public int mapPointId = mapPointId;

    /// <summary>What its point goes back to.</summary>
    public int originalEventId = originalEventId;

    public readonly int newEventId = newEventId;

    /// <summary>How many columns ahead it may come.</summary>
    public readonly int min = min;

    /// <inheritdoc cref="min"/>
    public readonly int max = max;

    /// <summary>Items and counts by turns; empty for what the event itself promises.</summary>
    public readonly List<int> rewards = [];

    public bool IsPlaced => mapPointId > 0;

    public ExEvent? Event => ExEventDictionary.GetParam(newEventId);

    public void AddRewardItems(UserItemData item) => rewards.AddRange([item.ID, item.Num]);
}
