namespace Proj_pavik;

public sealed class CallOfShipActControl : RichControlBase<CallOfShipActControl>;
