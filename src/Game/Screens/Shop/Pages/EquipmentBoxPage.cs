namespace Proj_pavik.UI.MainMenu;

/// <summary>Boxes with equipment.</summary>
public sealed class EquipmentBoxPage : ShopPage;
