namespace Proj_pavik.UI.MainMenu;

/// <summary>Leads to all battles beside the missions.</summary>
[StandIn("mode screens")]
public sealed class ChallengeUI : UIOrderBase;
