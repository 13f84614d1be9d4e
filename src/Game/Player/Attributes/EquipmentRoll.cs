namespace Proj_pavik;

/// <summary>An additional attribute that can be drawn for a new piece of equipment.</summary>
public sealed class EquipmentRoll
{
    public EquipmentEnum K;

    /// <summary>The weight with which the attribute is drawn.</summary>
    public int W;

    /// <summary>The ranges of values, from the lowest to the highest.</summary>
    public ER[] ERs = [];
}
