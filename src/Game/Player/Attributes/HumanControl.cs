namespace Proj_pavik;

public sealed class HumanControl : RichControlBase<HumanControl>;
