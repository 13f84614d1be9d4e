namespace Proj_pavik.UI.MainMenu;

/// <summary>The end of an endless level that was won.</summary>
[StandIn("mode screens")]
public sealed class ChallengeWinUI : UIOrderBase;
