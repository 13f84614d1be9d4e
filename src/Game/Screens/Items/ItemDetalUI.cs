namespace Proj_pavik.UI.MainMenu;

/// <summary>Tells what an item is.</summary>
[StandIn("shared widgets")]
public sealed class ItemDetalUI : BaseUI
{
    /// <summary>Tells of another item.</summary>
    public void Refresh(int itemId) { }
}
