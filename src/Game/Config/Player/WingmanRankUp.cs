namespace Proj_pavik;

/// <summary>A rank of one wingman, as <see cref="PlayerRankUp"/>. The id is the wingman's times 10000 plus the rank.</summary>
public sealed class WingmanRankUp : ConfigRow
{
    public int WMID;
    public int Rank;
    public int[] ChargeConsume = [];
    public int[] RankUpConsume = [];
    public string SlotProp = "";
    public string BreakProp = "";
}
