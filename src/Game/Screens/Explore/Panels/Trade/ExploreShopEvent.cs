namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel of the honour shop. Its goods stay the same until the map changes, or until the player asks for new ones.</summary>
public sealed class ExploreShopEvent : IEventBase_New
{
    private const int SlotCount = ExploreSystemControl.ShopSlotCount;

    /// <summary>The list of the goods. Its last child is the cell that is copied for each of them.</summary>
    public SceneObject Content = null!;

    public Button Close = null!;
    public Button Refresh = null!;
    public Text Txt_RefreshLast = null!;

    /// <summary>The counter that shows how much renown the player has.</summary>
    public KitCounter RenownCounter = null!;

    private Cells<HonorShopItem> shopItems = null!;

    private static int RefreshesLeft
        => ConfigMgr.Instance.constSettingConfig.RefreshHonorGoodsCount - DailyDataControl.I.GetData(StrConst.ExploreHonorShopRefreshCount);

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        ShowGoods();
    }

    protected override void OnCreated()
    {
        shopItems = new Cells<HonorShopItem>(Content);
        Close.AddClick(static () => ExploreSystemControl.CloseEvent());
        Refresh.AddClick(RefreshGoods);
    }

    protected override void OnStarted() => MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, OnItemsChanged);

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.UserData_Change, OnItemsChanged);

    private void OnItemsChanged(object?[]? args) => ShowRenown();

    private void ShowRenown() => RenownCounter.Show(STRItemDictionary.GetParam(Currency.Renown)?.Sprite ?? "", UserItemControl.I.GetItemNum(Currency.Renown));

    /// <summary>Shows the goods, the player's renown, and how often the player can still ask for new goods today.</summary>
    public void ShowGoods()
    {
        ShowRenown();
        Refresh.GetComponent<KitButton>()?.UnlockAndSetLook(RefreshesLeft < 1 ? ButtonLook.Locked : ButtonLook.Plain);
        Txt_RefreshLast.Content = $"{LangText.GetText("RemainingTimes")} <color=#FFA23E>{Math.Max(0, RefreshesLeft)}</color>";
        shopItems.Show(ExploreSystemControl.GetExploreShopID(SlotCount).Index(), static (cell, goods) => cell.SetData(goods.Item, goods.Index));
    }

    private void RefreshGoods()
    {
        if (RefreshesLeft < 1 || !CanDecide)
            return;
        IgnoreTapsBriefly();
        DailyDataControl.I.AddData(StrConst.ExploreHonorShopRefreshCount, 1);
        ExploreSystemControl.RandomShopItem(SlotCount);
        ShowGoods();
    }
}
