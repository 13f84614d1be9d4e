namespace Proj_pavik;

[StandIn("shop")]
public sealed class UniversalDrawControl : RichControlBase<UniversalDrawControl>;
