namespace Proj_pavik;

/// <summary>A rank of one ship: the slots that can be charged, and what holds once all are. The id is the ship's plus 100 for each rank.</summary>
public sealed class PlayerRankUp : ConfigRow
{
    public int ShipID;
    public int Rank;

    /// <summary>What charging one slot costs: item and count, in turn.</summary>
    public int[] ChargeConsume = [];

    /// <summary>What the next rank costs: item and count, in turn.</summary>
    public int[] RankUpConsume = [];

    /// <summary>What each slot gives: "attribute_amount", joined by ",".</summary>
    public string SlotProp = "";

    /// <summary>What the rank gives in battle, in the same form.</summary>
    public string BreakProp = "";

    public string SkillDesc = "";
    public string EvolveDesc = "";
}
