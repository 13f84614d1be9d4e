namespace Proj_pavik;

public sealed class LuckyDrawControl : RichControlBase<LuckyDrawControl>;
