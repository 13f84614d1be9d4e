namespace Proj_pavik.UI.MainMenu;

/// <summary>What the battles beside the campaign have earned.</summary>
[StandIn("mode screens")]
public sealed class ChallengeRewardUI : UIOrderBase;
