namespace Proj_pavik;

public sealed class HangupControl : RichControlBase<HangupControl>;
