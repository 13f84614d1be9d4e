namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells what an item is.</summary>
public sealed class ItemDetalUI : BaseUI;
