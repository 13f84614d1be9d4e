namespace Proj_pavik;

[StandIn("battle stage")]
public sealed class BattleBuffControl : RichControlBase<BattleBuffControl>;
