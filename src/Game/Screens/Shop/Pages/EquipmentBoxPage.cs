namespace Proj_pavik.UI.MainMenu;

/// <summary>Boxes with equipment.</summary>
[StandIn("shop")]
public sealed class EquipmentBoxPage : ShopPage;
