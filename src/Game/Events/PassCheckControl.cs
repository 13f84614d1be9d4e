namespace Proj_pavik;

public sealed class PassCheckControl : RichControlBase<PassCheckControl>;
