namespace Proj_pavik.UI.MainMenu;

/// <summary>Supply boxes: small ones for a video, larger ones for keys or diamonds.</summary>
public sealed class SupplyBoxPage : ShopPage;
