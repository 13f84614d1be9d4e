namespace Proj_pavik;

[StandIn("shop")]
public sealed class LuckyDrawControl : RichControlBase<LuckyDrawControl>;
