namespace Proj_pavik.UI.MainMenu;

/// <summary>Packs for sale, and what buying brings beside them.</summary>
[StandIn("shop")]
public sealed class PaidPackPage : ShopPage;
