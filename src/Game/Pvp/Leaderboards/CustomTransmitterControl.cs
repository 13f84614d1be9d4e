namespace Proj_pavik;

[StandIn("player versus player")]
public sealed class CustomTransmitterControl : RichControlBase<CustomTransmitterControl>;
