namespace Proj_pavik;

public sealed class UniversalDrawControl : RichControlBase<UniversalDrawControl>;
