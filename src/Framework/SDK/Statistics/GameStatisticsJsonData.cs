namespace CommonGameModule.Statistics;

/// <summary>The counters as they are saved; times in milliseconds, see <see cref="TimeHelper"/>.</summary>
public sealed class GameStatisticsJsonData
{
    public long firstStartTimeStamp;
    public long lastRefreshTimeStamp;
    public List<GameStatisticsData> datas = [];
}
