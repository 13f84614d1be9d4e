namespace Proj_pavik;

public sealed class DailyPackControl : RichControlBase<DailyPackControl>;
