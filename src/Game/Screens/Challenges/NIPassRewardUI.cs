namespace Proj_pavik.UI.MainMenu;

/// <summary>What the lane without an end pays.</summary>
[StandIn("mode screens")]
public sealed class NIPassRewardUI : UIOrderBase;
