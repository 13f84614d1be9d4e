namespace Proj_pavik;

[StandIn("player versus player")]
public sealed class RaceShipControl : RichControlBase<RaceShipControl>;
