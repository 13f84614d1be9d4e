namespace Proj_pavik;

/// <summary>An item: anything that the player can have or receive.</summary>
/// <remarks>Nothing reads Icon.</remarks>
public sealed class STRItem : ConfigRow
{
    public STRItemType Type;

    /// <summary>The key of a localised text.</summary>
    public string Name = "";

    public string Note = "";

    /// <summary>The key of a localised text.</summary>
    public string Des = "";

    /// <summary>A text that the game shows in place of the item's count; empty for none.</summary>
    public string ExtraWork = "";

    public string Sprite = "";

    /// <summary>A larger picture of the item, if there is one.</summary>
    public string Icon = "";

    /// <summary>The rarity of the item.</summary>
    public int Rate;

    /// <summary>Whether the item has its effect as soon as the player gets it, instead of being put into the bag.</summary>
    public bool AutoConsume;

    public ItemEffect[] ItemEffectArray = [];
    public int Max;
    public int NeedGold;

    /// <summary>The price in diamonds, for items without a price in gold.</summary>
    public int NeedDiamond;

    /// <summary>The rows of <see cref="JumpUICheck"/> that lead to places where the player can get the item.</summary>
    public int[] GetWays = [];

    /// <summary>Whether the game counts how many of the item the player gets.</summary>
    public bool NoteGet;

    /// <summary>Whether the game counts how many of the item the player uses.</summary>
    public bool NoteUse;
}
