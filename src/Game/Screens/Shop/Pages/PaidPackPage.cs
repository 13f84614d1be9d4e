namespace Proj_pavik.UI.MainMenu;

/// <summary>Packs for sale, and what buying brings beside them.</summary>
public sealed class PaidPackPage : ShopPage;
