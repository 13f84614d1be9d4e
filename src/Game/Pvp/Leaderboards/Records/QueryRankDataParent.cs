namespace Proj_pavik;

/// <summary>The content of a <see cref="QueryRankResponseData"/>: one leaderboard for each level.</summary>
public sealed class QueryRankDataParent
{
    public QueryRankData[] dataList = [];
}
