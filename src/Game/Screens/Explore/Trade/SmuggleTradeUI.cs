namespace Proj_pavik.UI.MainMenu;

/// <summary>How much of a smuggler's goods changes hands; opened with the item and the price of one.</summary>
public abstract class SmuggleTradeUI : UIOrderBase
{
    protected static readonly ItemWayInfo Way = ItemWay.产出_探索交易事件;

    private readonly BoxRewardItem picture = new();
    private Slider slider = null!;
    private int most;

    protected SmuggleTradeUI() => Weight = 80;

    protected static ExploreSmuggleControl Costs => ExploreSystemControl.SmuggleCtrl;

    protected int Goods => GetArg<int>(0);

    protected int Price => GetArg<int>(1);

    protected int Held => UserItemControl.I.GetItemNum(Goods);

    protected int Amount => most < 1 ? 0 : (int)slider.Value;

    /// <summary>The outlet of the button that trades.</summary>
    protected abstract string TradeButton { get; }

    /// <summary>The outlet of the amount.</summary>
    protected abstract string AmountText { get; }

    public override void Refresh()
    {
        Get<Text>(AmountText).Content = $"{Amount}";
        Get<Text>("Txt_totalPrice").Content = $"{Price * Amount}";
    }

    protected override void Awake()
    {
        base.Awake();
        picture.InstantiateNoNewItem(Get("BoxRewardItem"));
        picture.SetData(new UserItemData(Goods, Held), showName: false);
        picture.SetNumTxtVisible(false);
        Get<Text>("Name").Content = LangText.GetText(STRItemDictionary.GetParam(Goods)?.Name ?? "");
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btn_bgClose").AddClick(CloseSelf);
        Get<Button>("Btn_redu").AddClick(() => slider.Value--);
        Get<Button>("Btn_add").AddClick(() => slider.Value++);
        Get<Button>(TradeButton).AddClick(Trade);
        ReadySlider();
    }

    /// <summary>The most that can change hands.</summary>
    protected abstract int FindMost();

    /// <summary>Pays and delivers, all at once.</summary>
    /// <returns>False when nothing has changed.</returns>
    protected abstract bool TryTrade(int amount);

    protected void Tell(string change)
    {
        var item = STRItemDictionary.GetParam(Goods);
        EasyFunction.ShowMessage($"{LangText.GetText(item?.Name ?? "")} {change}", rate: item?.Rate ?? 1);
    }

    // It begins with everything, and one is the least.
    private void ReadySlider()
    {
        slider = Get<Slider>("Slider");
        most = FindMost();
        slider.Max = Math.Max(1, most);
        slider.Min = most > 1 ? 1 : 0;
        slider.Value = most;
        slider.IsInteractable = most > 1;
        slider.Changed.Add(_ => Refresh());
        if (most < 1)
            Get<KitButton>(TradeButton).Show(ButtonLook.Short);
    }

    // Who cannot have even one is told what is lacking.
    private void Trade()
    {
        if (Price < 1 || !TryTrade(Math.Max(1, Amount)))
            return;
        // Who quits the game here keeps his goods, so the flight has cost its fuel and the prices stay as they are.
        ExploreSystemControl.DataFacade.SaveData();
        MsgDispatcher.SendMessage(MyGlobalEventType.Smuggle_RefreshEventUI);
        CloseSelf();
    }
}
