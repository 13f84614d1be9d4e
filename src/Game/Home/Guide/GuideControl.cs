namespace Proj_pavik;

public sealed class GuideControl : RichControlBase<GuideControl>;
