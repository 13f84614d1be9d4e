namespace Proj_pavik;

public sealed class DailyDataControl : RichControlBase<DailyDataControl>;
