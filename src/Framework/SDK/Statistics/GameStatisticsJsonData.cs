namespace CommonGameModule.Statistics;

/// <summary>The saved form of the counters. Times are in milliseconds, see <see cref="TimeHelper"/>.</summary>
public sealed class GameStatisticsJsonData
{
    public long firstStartTimeStamp;
    public long lastRefreshTimeStamp;
    public List<GameStatisticsData> datas = [];
}
