namespace Proj_pavik;

/// <summary>A rank of a ship or wingman: the slots that the player pays for one by one, and the effects of the rank.</summary>
public abstract class RankUp : ConfigRow
{
    public int Rank;

    /// <summary>The price of one slot: pairs of item id and count.</summary>
    public int[] ChargeConsume = [];

    /// <summary>What the next rank costs: pairs of item id and count.</summary>
    public int[] RankUpConsume = [];

    /// <summary>The attribute that each slot adds: "attribute_amount", joined by ",".</summary>
    public string SlotProp = "";

    /// <summary>The attributes that the rank adds in battle: "attribute_amount", joined by ",".</summary>
    public string BreakProp = "";
}
