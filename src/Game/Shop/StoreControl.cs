namespace Proj_pavik;

public sealed class StoreControl : RichControlBase<StoreControl>;
