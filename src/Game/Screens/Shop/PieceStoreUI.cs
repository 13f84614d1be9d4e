namespace Proj_pavik.UI.MainMenu;

/// <summary>Sells parts of ships.</summary>
[StandIn("shop")]
public sealed class PieceStoreUI : UIOrderBase;
