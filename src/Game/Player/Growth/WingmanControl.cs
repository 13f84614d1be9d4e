namespace Proj_pavik;

public sealed class WingmanControl : RichControlBase<WingmanControl>;
