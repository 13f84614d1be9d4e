namespace Proj_pavik;

/// <summary>The leaderboards of a reply.</summary>
public sealed class QueryRankDataParent
{
    public QueryRankData[] dataList = [];
}
