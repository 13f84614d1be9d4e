namespace Proj_pavik;

public sealed class ChallengeControl : RichControlBase<ChallengeControl>;
