namespace Proj_pavik;

/// <summary>One of the players who reached a level first.</summary>
public sealed class QueryRankDataChild
{
    public PushRankDetail? detail;
    public int index;
}
