namespace Proj_pavik;

public sealed class MultiKillEffectControl : RichControlBase<MultiKillEffectControl>;
