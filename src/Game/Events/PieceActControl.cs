namespace Proj_pavik;

public sealed class PieceActControl : RichControlBase<PieceActControl>;
