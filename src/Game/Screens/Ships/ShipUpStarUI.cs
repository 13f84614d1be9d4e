namespace Proj_pavik.UI.MainMenu;

/// <summary>Gives a ship its next star.</summary>
[StandIn("ship screens")]
public sealed class ShipUpStarUI : UIOrderBase;
