namespace Proj_pavik;

public sealed class GameHistoryControl : RichControlBase<GameHistoryControl>;
