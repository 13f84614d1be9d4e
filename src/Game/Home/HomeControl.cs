namespace Proj_pavik;

public sealed class HomeControl : RichControlBase<HomeControl>;
