namespace Proj_pavik;

public sealed class SevenDailySignControl : RichControlBase<SevenDailySignControl>;
