namespace Proj_pavik;

public sealed class PieceStoreControl : RichControlBase<PieceStoreControl>;
