namespace Proj_pavik;

public sealed class OnlineTimeControl : RichControlBase<OnlineTimeControl>;
