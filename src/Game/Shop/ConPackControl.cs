namespace Proj_pavik;

public sealed class ConPackControl : RichControlBase<ConPackControl>;
