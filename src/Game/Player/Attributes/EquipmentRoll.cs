namespace Proj_pavik;

/// <summary>An attribute that a piece of equipment can have in addition.</summary>
public sealed class EquipmentRoll
{
    public EquipmentEnum K;

    /// <summary>Its weight in the draw.</summary>
    public int W;

    /// <summary>From the lowest values to the highest.</summary>
    public ER[] ERs = [];
}
