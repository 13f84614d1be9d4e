namespace CommonGameModule.Statistics;

/// <summary>How often something was counted for one item, product or activity.</summary>
public sealed class StatisticsItemData
{
    public int eventId;
    public long count;
}
