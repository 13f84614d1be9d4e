namespace Proj_pavik;

public sealed class InsertADControl : RichControlBase<InsertADControl>;
