namespace Proj_pavik.UI.MainMenu;

/// <summary>Packs that are reached in steps.</summary>
[StandIn("shop")]
public sealed class StellarBank : UIOrderBase;
