namespace Proj_pavik;

[StandIn("battle modes")]
public sealed class NewInfinityControl : RichControlBase<NewInfinityControl>;
