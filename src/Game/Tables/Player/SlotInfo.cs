namespace Proj_pavik;

/// <summary>An equipment slot at one level. The id is the number of the slot, from 1 on, times 10000, plus the level.</summary>
/// <remarks>Nothing reads part.</remarks>
public sealed class SlotInfo : ConfigRow
{
    /// <summary>The key of a localised text.</summary>
    public string name = "";

    public int part;
    public EquipmentProperties[] BaseProperties = [];

    /// <summary>What the next level costs: pairs of item id and count.</summary>
    public int[] consume = [];

    /// <summary>Whether the next level is a breakthrough: a step with a higher price, which has its own window and comes every ten levels.</summary>
    public bool BreakLevel;

    public int rare;
}
