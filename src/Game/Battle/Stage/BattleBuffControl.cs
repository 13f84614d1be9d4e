namespace Proj_pavik;

public sealed class BattleBuffControl : RichControlBase<BattleBuffControl>;
