namespace Proj_pavik;

[StandIn("battle stage")]
public sealed class StarCollectControl : RichControlBase<StarCollectControl>;
