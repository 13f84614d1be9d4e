namespace Proj_pavik.UI.MainMenu;

/// <summary>What the day offers for gold, diamonds or a video.</summary>
public sealed class DailyGoodsPage : ShopPage;
