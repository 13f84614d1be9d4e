namespace Proj_pavik;

/// <summary>The levels of the ship's eight slots for equipment.</summary>
public sealed class ShipSlotControl : RichControlBase<ShipSlotControl>
{
    /// <param name="slot">From 0 to 7.</param>
    public SlotInfo? GetSlotInfoByIndex(int slot) => null;
}
