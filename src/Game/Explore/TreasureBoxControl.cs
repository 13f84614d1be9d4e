namespace Proj_pavik;

public sealed class TreasureBoxControl : RichControlBase<TreasureBoxControl>;
