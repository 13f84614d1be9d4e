namespace CommonGameModule.Statistics;

/// <summary>One counter, and those of the single things below it, which do not add up to it.</summary>
public sealed class GameStatisticsData
{
    public int StatisticsEvent;
    public long count;
    public List<StatisticsItemData> items = [];
}
