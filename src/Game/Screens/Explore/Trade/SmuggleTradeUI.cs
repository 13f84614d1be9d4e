namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The base of the windows where the player chooses how much to buy from a smuggler or to sell.
/// Opened with the id of the item and the price of one.
/// </summary>
public abstract class SmuggleTradeUI : UIOrderBase
{
    protected static readonly ItemWayInfo TradeReason = ItemWay.产出_探索交易事件;

    private readonly BoxRewardItem goodsCell = new();
    private Slider slider = null!;
    private int maxAmount;

    protected SmuggleTradeUI() => Weight = 80;

    protected static ExploreSmuggleControl ExploreSmuggleControl => ExploreSystemControl.SmuggleCtrl;

    protected int GoodsId => GetArg<int>(0);

    protected int UnitPrice => GetArg<int>(1);

    protected int OwnedCount => UserItemControl.I.GetItemNum(GoodsId);

    protected int Amount => maxAmount < 1 ? 0 : (int)slider.Value;

    /// <summary>The outlet of the button that starts the trade.</summary>
    protected abstract string TradeButtonOutletName { get; }

    /// <summary>The outlet of the text that shows the amount.</summary>
    protected abstract string AmountTextOutletName { get; }

    public override void Refresh()
    {
        Get<Text>(AmountTextOutletName).Content = $"{Amount}";
        Get<Text>("Txt_totalPrice").Content = $"{UnitPrice * Amount}";
    }

    protected override void Awake()
    {
        base.Awake();
        goodsCell.InstantiateNoNewItem(Get("BoxRewardItem"));
        goodsCell.SetData(new UserItemData(GoodsId, OwnedCount), showName: false);
        goodsCell.SetNumTxtVisible(false);
        Get<Text>("Name").Content = LangText.GetText(STRItemDictionary.GetParam(GoodsId)?.Name ?? "");
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("Btn_redu").AddClick(() => slider.Value--);
        Get<Button>("Btn_add").AddClick(() => slider.Value++);
        Get<Button>(TradeButtonOutletName).AddClick(Trade);
        InitializeSlider();
    }

    /// <summary>Returns the largest amount that the player can buy or sell.</summary>
    protected abstract int GetMaxAmount();

    /// <summary>Buys or sells this amount of the goods.</summary>
    /// <returns>Whether the trade took place. If not, nothing has changed.</returns>
    protected abstract bool TryTrade(int amount);

    protected void ShowTradeMessage(string change)
    {
        var item = STRItemDictionary.GetParam(GoodsId);
        EasyFunction.ShowMessage($"{LangText.GetText(item?.Name ?? "")} {change}", rate: item?.Rate ?? 1);
    }

    // The slider starts at the largest amount, and the smallest amount is 1.
    private void InitializeSlider()
    {
        slider = Get<Slider>("Slider");
        maxAmount = GetMaxAmount();
        slider.Max = Math.Max(1, maxAmount);
        slider.Min = maxAmount > 1 ? 1 : 0;
        slider.Value = maxAmount;
        slider.IsInteractable = maxAmount > 1;
        slider.Changed.Add(_ => Refresh());
        if (maxAmount < 1)
            Get<KitButton>(TradeButtonOutletName).UnlockAndSetLook(ButtonLook.Unaffordable);
    }

    // If the player can't trade even a single piece, the game still tries to trade one. This fails with a message that says what is lacking.
    private void Trade()
    {
        if (UnitPrice < 1 || !TryTrade(Math.Max(1, Amount)))
            return;
        // The goods are kept even if the player quits the game now, so the used fuel and the new prices must be saved as well.
        ExploreSystemControl.DataFacade.SaveData();
        MsgDispatcher.SendMessage(MyGlobalEventType.Smuggle_RefreshEventUI);
        CloseSelf();
    }
}
