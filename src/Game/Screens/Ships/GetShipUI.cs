namespace Proj_pavik.UI.MainMenu;

/// <summary>Presents a ship or wingman that the player has just got.</summary>
public sealed class GetShipUI : BaseUI;
