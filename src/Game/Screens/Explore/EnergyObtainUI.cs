namespace Proj_pavik.UI.MainMenu;

/// <summary>Brings energy, or fuel.</summary>
[StandIn("explore mode")]
public sealed class EnergyObtainUI : UIOrderBase;
