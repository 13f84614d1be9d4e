namespace Proj_pavik;

[StandIn("events")]
public sealed class SevenDayLoginControl : RichControlBase<SevenDayLoginControl>;
