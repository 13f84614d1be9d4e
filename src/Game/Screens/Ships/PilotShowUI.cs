namespace Proj_pavik.UI.MainMenu;

/// <summary>Presents a pilot.</summary>
[StandIn("ship screens")]
public sealed class PilotShowUI : BaseUI;
