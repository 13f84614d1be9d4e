namespace Proj_pavik.UI.MainMenu;

/// <summary>The treasure boxes.</summary>
[StandIn("explore mode")]
public sealed class TreasureBoxUI : UIOrderBase;
