namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where the player sells smuggled goods for renown.</summary>
public sealed class ExploreSmuggleSaleUI : SmuggleTradeUI
{
    protected override string TradeButton => "Btn_sale";

    protected override string AmountText => "Txt_saleCount";

    public override void Refresh()
    {
        base.Refresh();
        var profit = (Price - Costs.GetAverageCost(Goods)) * Amount;
        Get<KeyedText>("ProfitName").Key = profit < 0 ? "Smuggle_Loss" : "Smuggle_Profit";
        Get<Text>("Txt_profit").Content = $"{Math.Abs(profit)}";
    }

    protected override int FindMost() => Held;

    protected override bool TryTrade(int amount)
    {
        var cost = Costs.GetAverageCost(Goods);
        var isAll = amount == Held;
        if (!UserItemControl.I.TryUseItem(Way, Goods, amount, showLack: true))
            return false;
        ExploreSystemControl.DataFacade.AddHonour(Way, Price * amount, asReward: false);
        if (isAll)
            Costs.ResetCost(Goods);
        else
            Costs.ChangeCost(Goods, -cost * amount);
        Tell($"-{amount}");
        FlyToCounter(Price * amount);
        return true;
    }

    // Lets the renown fly to its counter on the home screen's status panel, if that panel is open.
    private void FlyToCounter(int gain)
    {
        if (Module.GetUI<UserStateUI>() is not { isInstance: true } panel || STRItemDictionary.GetParam(Currency.Renown) is not { } renown)
            return;
        var start = Get(TradeButton).Transform.Position;
        var count = BattleDropControl.CountIcons(gain);
        NewObjectPoolMgr.Instance.ImagePool.StartFly(
            renown.Sprite, start, panel.targetPos_RYB, count, time: 1, 8, 24, 2, 4, Move_F: 0.1666f, k: 0.8f);
    }
}
