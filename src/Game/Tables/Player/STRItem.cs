namespace Proj_pavik;

/// <summary>Anything that a player can hold or receive.</summary>
/// <remarks>Nothing reads Icon.</remarks>
public sealed class STRItem : ConfigRow
{
    public STRItemType Type;

    /// <summary>A text's key.</summary>
    public string Name = "";

    public string Note = "";

    /// <summary>A text's key.</summary>
    public string Des = "";

    /// <summary>Shown in place of the count.</summary>
    public string ExtraWork = "";

    public string Sprite = "";

    /// <summary>A larger picture, where there is one.</summary>
    public string Icon = "";

    /// <summary>Its rarity.</summary>
    public int Rate;

    /// <summary>Takes effect when received and is not kept.</summary>
    public bool AutoConsume;

    public ItemEffect[] ItemEffectArray = [];
    public int Max;
    public int NeedGold;

    /// <summary>The price when it has none in gold.</summary>
    public int NeedDiamond;

    /// <summary>Ways to where it can be got.</summary>
    public int[] GetWays = [];

    /// <summary>Every gain is counted.</summary>
    public bool NoteGet;

    /// <summary>Every use is counted.</summary>
    public bool NoteUse;
}
