namespace Proj_pavik;

public sealed class CustomTransmitterControl : RichControlBase<CustomTransmitterControl>;
