namespace Proj_pavik;

[StandIn("home screen")]
public sealed class GuideControl : RichControlBase<GuideControl>;
