namespace Proj_pavik.UI.MainMenu;

/// <summary>Sells one of an item, for gold, for diamonds or for a video.</summary>
[StandIn("shop")]
public sealed class BuyTipUI : BaseUI
{
    /// <summary>Offers another item.</summary>
    /// <param name="bought">Is told the item, and how many the player has now.</param>
    /// <param name="mode">Says which ways to buy are offered.</param>
    public void Refresh(int itemId, Action<int, int>? bought, int mode) { }
}
