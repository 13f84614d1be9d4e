namespace Proj_pavik;

public sealed class StarCollectControl : RichControlBase<StarCollectControl>;
