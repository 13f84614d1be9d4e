namespace Proj_pavik;

public sealed class PlayDataControl : RichControlBase<PlayDataControl>;
