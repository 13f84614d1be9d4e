namespace Proj_pavik;

/// <summary>The players who reached one level first.</summary>
public sealed class QueryRankData
{
    public QueryRankDataChild[] rankList = [];
    public string category = "";
}
