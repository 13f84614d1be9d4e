namespace Proj_pavik;

/// <summary>Who reached one level first.</summary>
public sealed class QueryRankData
{
    public QueryRankDataChild[] rankList = [];
    public string category = "";
}
