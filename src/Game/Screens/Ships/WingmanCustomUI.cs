namespace Proj_pavik.UI.MainMenu;

/// <summary>The wingmen, and how they grow.</summary>
[StandIn("ship screens")]
public sealed class WingmanCustomUI : UIOrderBase;
