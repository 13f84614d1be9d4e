namespace Proj_pavik;

public sealed class RaceShipControl : RichControlBase<RaceShipControl>;
