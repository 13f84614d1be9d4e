namespace Proj_pavik;

/// <summary>A rank of one wingman; the id is the wingman's times 10000 plus the rank.</summary>
public sealed class WingmanRankUp : RankUp
{
    public int WMID;
}
