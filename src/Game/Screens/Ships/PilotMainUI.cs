namespace Proj_pavik.UI.MainMenu;

/// <summary>The crew.</summary>
[StandIn("ship screens")]
public sealed class PilotMainUI : UIOrderBase;
