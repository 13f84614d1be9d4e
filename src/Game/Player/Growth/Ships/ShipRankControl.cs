namespace Proj_pavik;

/// <summary>The ranks of ships and wingmen, and the slots charged on the way to the next.</summary>
public sealed class ShipRankControl : RichControlBase<ShipRankControl>
{
    /// <summary>What the charged slots of all of that kind give.</summary>
    public EquipmentProperties[] GetAllShipRankProp(STRItemType kind) => [];

    /// <summary>What the charged slots of one of them give.</summary>
    public EquipmentProperties[] GetShipRankProp(STRItemType kind, int id) => [];
}
