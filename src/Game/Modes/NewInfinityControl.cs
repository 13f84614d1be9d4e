namespace Proj_pavik;

public sealed class NewInfinityControl : RichControlBase<NewInfinityControl>;
