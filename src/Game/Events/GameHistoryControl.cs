namespace Proj_pavik;

[StandIn("events")]
public sealed class GameHistoryControl : RichControlBase<GameHistoryControl>;
