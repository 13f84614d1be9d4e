namespace Proj_pavik.UI.MainMenu;

/// <summary>Presents a ship or wingman that the player has just got.</summary>
[StandIn("ship screens")]
public sealed class GetShipUI : BaseUI;
