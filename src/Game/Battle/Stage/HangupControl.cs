namespace Proj_pavik;

[StandIn("battle stage")]
public sealed class HangupControl : RichControlBase<HangupControl>;
