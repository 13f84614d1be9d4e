namespace Proj_pavik;

/// <summary>A buff that the player can choose from cards in the middle of a battle.</summary>
public sealed class BattleBuff : ConfigRow
{
    /// <summary>The battles in which the buff is offered: 0 for ordinary battles, 1 for the infinity mode.</summary>
    public int CheckType;

    /// <summary>The chapters, or difficulties of the infinity mode, in which the buff can be offered; empty for all.</summary>
    public int[] Difficulty = [];

    /// <summary>How good the buff is. The game recommends the card with the highest number to the player.</summary>
    public int RecommendRank;

    public int BuffGroup;

    /// <summary>The kind of the buff. The player can't have two buffs of the same kind, except of kind 0.</summary>
    public int Type;

    /// <summary>Whether the buff can be on two of the offered cards at the same time: 0 if not.</summary>
    public int BuffType;

    /// <summary>The condition under which the buff can be offered.</summary>
    public Determine? Determine;

    public int BuffLevel;

    /// <summary>The <see cref="HighAction"/> that the buff starts.</summary>
    public int BuffID;

    public int Weight;
    public string Icon = "";

    /// <summary>By how much the buff changes something, such as "+15%"; empty if it can't be written as a number.</summary>
    public string Amount = "";

    /// <summary>What the buff changes or does, as short as a card needs it; the key of a localised text.</summary>
    public string Des = "";

    /// <summary>How often the player can choose the buff in one battle of the infinity mode.</summary>
    public int BuffCount;
}
