namespace Proj_pavik.UI.MainMenu;

/// <summary>Sells what pilots need.</summary>
[StandIn("shop")]
public sealed class PilotStoreUI : UIOrderBase;
