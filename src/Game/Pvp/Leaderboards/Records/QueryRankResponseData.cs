namespace Proj_pavik;

/// <summary>The answer to a <see cref="QueryRankRequestData"/>: the players who reached these levels first.</summary>
public sealed class QueryRankResponseData
{
    public int code;
    public QueryRankDataParent? data;
    public string msg = "";
}
