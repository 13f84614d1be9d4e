namespace Proj_pavik;

/// <summary>A buff on the cards offered in the middle of a battle.</summary>
public sealed class BattleBuff : ConfigRow
{
    /// <summary>0 for ordinary battles, 1 for the infinity mode.</summary>
    public int CheckType;

    /// <summary>Chapters, or difficulties of the infinity mode; none means all.</summary>
    public int[] Difficulty = [];

    /// <summary>The highest of an offer is recommended.</summary>
    public int RecommendRank;

    public int BuffGroup;

    /// <summary>Buffs of one kind exclude each other, except kind 0.</summary>
    public int Type;

    /// <summary>0 is offered only once at a time.</summary>
    public int BuffType;

    /// <summary>When it may be offered.</summary>
    public Determine? Determine;

    public int BuffLevel;

    /// <summary>The high action that it starts.</summary>
    public int BuffID;

    public int Weight;
    public string Icon = "";

    /// <summary>How much it changes, "+15%"; empty where that is no number.</summary>
    public string Amount = "";

    /// <summary>What changes, or else what happens, in as few words as a card has room for; a text's key.</summary>
    public string Des = "";

    /// <summary>How often it can be taken in one battle of the infinity mode.</summary>
    public int BuffCount;
}
