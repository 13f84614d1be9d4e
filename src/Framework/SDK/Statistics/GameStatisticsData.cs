namespace CommonGameModule.Statistics;

/// <summary>A counter, with the separate counters of single items below it. The sum of the items' counters need not be the counter's value.</summary>
public sealed class GameStatisticsData
{
    public int StatisticsEvent;
    public long count;
    public List<StatisticsItemData> items = [];
}
