namespace Proj_pavik;

public sealed class LTGiftPackControl : RichControlBase<LTGiftPackControl>;
