/*
 * Supplies the buying side of the trade window: how much can be bought, and the exchange of renown
 * for goods.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where the player buys a smuggler's goods for renown.</summary>
public sealed class ExploreSmuggleBuyUI : SmuggleTradeUI
{
    protected override string TradeButtonOutletName => "Btn_buy";

    protected override string AmountTextOutletName => "Txt_Count";

    private int MaxOwnedCount => SmuggleItemDetailDictionary.GetParam(GoodsId)?.countLimit ?? 0;

    public override void Refresh()
    {
        base.Refresh();
        Get<Text>("Txt_weight").Content = $"{OwnedCount + Amount}/{MaxOwnedCount}";
    }

    /// <summary>
    /// Both renown and room set the limit: with 100 renown, a price of 30 and 8 of 10 owned, it is
    /// min(3, 2) = 2.
    /// </summary>
    protected override int GetMaxAmount() => UnitPrice < 1 ? 0 : Math.Min(ExploreSystemControl.DataFacade.Honour / UnitPrice, MaxOwnedCount - OwnedCount);

    protected override bool TryTrade(int amount)
    {
        // Paying comes first, so a refusal adds neither goods nor cost.
        if (!ExploreSystemControl.DataFacade.Usehonor(TradeReason, UnitPrice * amount))
            return false;
        UserItemControl.I.AddItem(new UserItemData(GoodsId, amount), TradeReason);
        ExploreSmuggleControl.ChangeCost(GoodsId, UnitPrice * amount);
        ShowTradeMessage($"+{amount}");
        return true;
    }
}
