namespace Proj_pavik;

/// <summary>A slot of the ship at one level; the id is the slot's place from 1 on, times 10000, plus the level.</summary>
/// <remarks>Nothing reads part.</remarks>
public sealed class SlotInfo : ConfigRow
{
    /// <summary>A text's key.</summary>
    public string name = "";

    public int part;
    public EquipmentProperties[] BaseProperties = [];

    /// <summary>What the next level costs: item and count, in turn.</summary>
    public int[] consume = [];

    /// <summary>The next level is a breakthrough, with a window of its own.</summary>
    public bool BreakLevel;

    public int rare;
}
