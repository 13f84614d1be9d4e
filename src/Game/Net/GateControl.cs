namespace Proj_pavik;

public sealed class GateControl : RichControlBase<GateControl>;
