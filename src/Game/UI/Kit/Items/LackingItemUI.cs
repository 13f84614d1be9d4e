namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells where to get an item that is missing.</summary>
public sealed class LackingItemUI : BaseUI;
