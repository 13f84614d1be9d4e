namespace Proj_pavik.UI.MainMenu;

/// <summary>The hangar, where ships grow.</summary>
[StandIn("ship screens")]
public sealed class ShipCustomUI : UIOrderBase;
