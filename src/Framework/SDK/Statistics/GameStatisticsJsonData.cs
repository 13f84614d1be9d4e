namespace CommonGameModule.Statistics;

/// <summary>The saved form of the counters, with times in milliseconds as in <see cref="TimeHelper"/>.</summary>
public sealed class GameStatisticsJsonData
{
    public long firstStartTimeStamp;
    public long lastRefreshTimeStamp;
    public List<GameStatisticsData> datas = [];
}
