namespace Proj_pavik;

/// <summary>Who reached levels first.</summary>
public sealed class QueryRankResponseData
{
    public int code;
    public QueryRankDataParent? data;
    public string msg = "";
}
