namespace Proj_pavik.UI.MainMenu;

/// <summary>The end of a challenge that was lost.</summary>
[StandIn("mode screens")]
public sealed class ChallengeDefeatUI : UIOrderBase;
