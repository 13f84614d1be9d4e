namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells where to get an item that is missing.</summary>
[StandIn("shared widgets")]
public sealed class LackingItemUI : BaseUI;
