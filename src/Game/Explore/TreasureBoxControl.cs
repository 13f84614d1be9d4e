namespace Proj_pavik;

[StandIn("explore mode")]
public sealed class TreasureBoxControl : RichControlBase<TreasureBoxControl>;
