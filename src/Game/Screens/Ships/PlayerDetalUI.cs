namespace Proj_pavik.UI.MainMenu;

/// <summary>All attributes of the player, and of a ship or wingman.</summary>
[StandIn("ship screens")]
public sealed class PlayerDetalUI : UIOrderBase;
