/*
 * Supplies `ShipRankControl` as the type argument of its own base class.
 */
namespace Proj_pavik;

public sealed class ShipRankControl : RichControlBase<ShipRankControl>;
