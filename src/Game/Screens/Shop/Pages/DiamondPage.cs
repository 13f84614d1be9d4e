namespace Proj_pavik.UI.MainMenu;

/// <summary>Free diamonds, and what else diamonds buy by the week.</summary>
public sealed class DiamondPage : ShopPage;
