namespace Proj_pavik;

public sealed class BannerADControl : RichControlBase<BannerADControl>;
