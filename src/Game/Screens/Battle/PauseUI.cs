namespace Proj_pavik.UI.MainMenu;

/// <summary>The menu of a paused battle.</summary>
[StandIn("battle screens")]
public sealed class PauseUI : BaseUI;
