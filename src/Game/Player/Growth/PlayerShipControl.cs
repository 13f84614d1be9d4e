/*
 * Binds `RichControlBase` to `PlayerShipControl` as its own type argument.
 */
namespace Proj_pavik;

public sealed class PlayerShipControl : RichControlBase<PlayerShipControl>;
