namespace Proj_pavik.UI.MainMenu;

/// <summary>What a mission can bring. Opened with its row.</summary>
[StandIn("battle screens")]
public sealed class OutputRewardUI : UIOrderBase;
