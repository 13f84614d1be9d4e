namespace Proj_pavik;

public sealed class SevenDayLoginControl : RichControlBase<SevenDayLoginControl>;
