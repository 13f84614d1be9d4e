namespace Proj_pavik;

[StandIn("battle stage")]
public sealed class ChallengeControl : RichControlBase<ChallengeControl>;
