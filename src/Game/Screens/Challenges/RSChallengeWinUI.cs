namespace Proj_pavik.UI.MainMenu;

/// <summary>The end of a resource challenge that was won.</summary>
[StandIn("mode screens")]
public sealed class RSChallengeWinUI : UIOrderBase;
