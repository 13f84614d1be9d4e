/*
 * Supplies the selling side of the trade window, where the limit is what the player owns. Refresh
 * previews the profit against the average cost, and TryTrade takes the goods, pays the renown and
 * then adjusts the recorded cost.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where the player sells smuggled goods for renown.</summary>
public sealed class ExploreSmuggleSaleUI : SmuggleTradeUI
{
    protected override string TradeButtonOutletName => "Btn_sale";

    protected override string AmountTextOutletName => "Txt_saleCount";

    public override void Refresh()
    {
        base.Refresh();
        // At a price of 12 and an average cost of 10, selling 5 gives a profit of 10. The text
        // shows no sign, so the label alone tells a loss from a profit.
        var profit = (UnitPrice - ExploreSmuggleControl.GetAverageCost(GoodsId)) * Amount;
        Get<LocalisedText>("ProfitName").Key = profit < 0 ? "Smuggle_Loss" : "Smuggle_Profit";
        Get<Text>("Txt_profit").Content = $"{Math.Abs(profit)}";
    }

    protected override int GetMaxAmount() => OwnedCount;

    protected override bool TryTrade(int amount)
    {
        // The cost and the comparison with the stock describe the state before the sale, so both
        // are taken before TryUseItem removes the goods.
        var cost = ExploreSmuggleControl.GetAverageCost(GoodsId);
        var isAll = amount == OwnedCount;
        if (!UserItemControl.I.TryUseItem(TradeReason, GoodsId, amount, showLack: true))
            return false;
        ExploreSystemControl.DataFacade.AddHonour(TradeReason, UnitPrice * amount, asReward: false);
        // A partial sale takes off the cost of the sold part only: 3 sold at an average of 10 pass
        // -30.
        if (isAll)
            ExploreSmuggleControl.ResetCost(GoodsId);
        else
            ExploreSmuggleControl.ChangeCost(GoodsId, -cost * amount);
        ShowTradeMessage($"-{amount}");
        FlyRenownToCounter(UnitPrice * amount);
        return true;
    }

    // Lets the renown fly to its counter on the home screen's status panel, if that panel is open.
    private void FlyRenownToCounter(int gain)
    {
        // The renown has already been added here, so returning early skips only the animation.
        if (UIModule.GetUI<UserStateUI>() is not { isInstance: true } panel || STRItemDictionary.GetParam(Currency.Renown) is not { } renown)
            return;
        var start = Get(TradeButtonOutletName).Transform.Position;
        var count = BattleDropControl.GetIconCount(gain);
        NewObjectPoolMgr.Instance.ImagePool.StartFly(
            renown.Sprite, start, panel.targetPos_RYB, count, time: 1, 8, 24, 2, 4, Move_F: 0.1666f, k: 0.8f);
    }
}
