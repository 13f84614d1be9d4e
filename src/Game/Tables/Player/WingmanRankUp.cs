namespace Proj_pavik;

/// <summary>A rank of one wingman. The id is that of the wingman times 10000, plus the rank.</summary>
public sealed class WingmanRankUp : RankUp
{
    public int WMID;
}
