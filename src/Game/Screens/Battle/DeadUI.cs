namespace Proj_pavik.UI.MainMenu;

/// <summary>Offers to go on after the ship's death, for so many seconds (float).</summary>
[StandIn("battle screens")]
public sealed class DeadUI : BaseUI;
