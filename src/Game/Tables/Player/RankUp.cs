namespace Proj_pavik;

/// <summary>A rank of a ship or wingman: the slots that can be charged, and what holds once the rank is reached.</summary>
public abstract class RankUp : ConfigRow
{
    public int Rank;

    /// <summary>What charging one slot costs: item and count, in turn.</summary>
    public int[] ChargeConsume = [];

    /// <summary>What the next rank costs: item and count, in turn.</summary>
    public int[] RankUpConsume = [];

    /// <summary>What each slot gives: "attribute_amount", joined by ",".</summary>
    public string SlotProp = "";

    /// <summary>What the rank gives in battle, in the same form.</summary>
    public string BreakProp = "";
}
