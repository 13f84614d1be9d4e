namespace Proj_pavik.UI.MainMenu;

/// <summary>The window where the player buys a smuggler's goods for renown.</summary>
public sealed class ExploreSmuggleBuyUI : SmuggleTradeUI
{
    protected override string TradeButtonOutlet => "Btn_buy";

    protected override string AmountTextOutlet => "Txt_Count";

    private int Limit => SmuggleItemDetailDictionary.GetParam(Goods)?.countLimit ?? 0;

    public override void Refresh()
    {
        base.Refresh();
        Get<Text>("Txt_weight").Content = $"{Held + Amount}/{Limit}";
    }

    protected override int GetMaxAmount() => Price < 1 ? 0 : Math.Min(ExploreSystemControl.DataFacade.Honour / Price, Limit - Held);

    protected override bool TryTrade(int amount)
    {
        if (!ExploreSystemControl.DataFacade.Usehonor(Way, Price * amount))
            return false;
        UserItemControl.I.AddItem(new UserItemData(Goods, amount), Way);
        SmuggleControl.ChangeCost(Goods, Price * amount);
        Tell($"+{amount}");
        return true;
    }
}
