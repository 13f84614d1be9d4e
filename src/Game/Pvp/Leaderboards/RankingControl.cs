namespace Proj_pavik;

public sealed class RankingControl : RichControlBase<RankingControl>;
