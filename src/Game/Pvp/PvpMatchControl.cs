namespace Proj_pavik;

public sealed class PvpMatchControl : RichControlBase<PvpMatchControl>;
