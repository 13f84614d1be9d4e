/*
 * Makes `ShipSlotControl` a sealed `RichControlBase` that is typed to itself.
 */
namespace Proj_pavik;

public sealed class ShipSlotControl : RichControlBase<ShipSlotControl>;
