namespace Proj_pavik.UI.MainMenu;

/// <summary>The honour shop. What it offers stays until the map changes, or until the player asks for other goods.</summary>
public sealed class ExploreShopEvent : IEventBase_New
{
    private const int Places = 6;

    /// <summary>Its last child is the cell that is shown for each of the goods.</summary>
    public SceneObject Content = null!;

    public Button Close = null!;
    public Button Refresh = null!;
    public Text Txt_RefreshLast = null!;

    /// <summary>Counts the renown that there is to spend.</summary>
    public KitCounter Held = null!;

    private Cells<HonorShopItem> shopItems = null!;

    private static int RefreshesLeft => ConfigMgr.Instance.constSettingConfig.RefreshHonorGoodsCount - DailyDataControl.I.GetData(StrConst.ExploreHonorShopRefreshCount);

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        ShowGoods();
    }

    protected override void OnCreated()
    {
        shopItems = new Cells<HonorShopItem>(Content);
        Close.AddClick(static () => Explore.CloseEvent());
        Refresh.AddClick(RefreshGoods);
    }

    protected override void OnStarted() => MsgDispatcher.AddEventListener(MyGlobalEventType.UserData_Change, HearBag);

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(MyGlobalEventType.UserData_Change, HearBag);

    private void HearBag(object?[]? args) => ShowHeld();

    private void ShowHeld() => Held.Show(STRItemDictionary.GetParam(Currency.Renown)?.Sprite ?? "", UserItemControl.I.GetItemNum(Currency.Renown));

    /// <summary>Also how often the player can still ask for others today.</summary>
    public void ShowGoods()
    {
        ShowHeld();
        Refresh.GetComponent<KitButton>()?.Show(RefreshesLeft < 1 ? ButtonLook.Locked : ButtonLook.Plain);
        Txt_RefreshLast.Content = $"{LangText.GetText("RemainingTimes")} <color=#FFA23E>{Math.Max(0, RefreshesLeft)}</color>";
        shopItems.Show(Explore.GetExploreShopID(Places).Index(), static (cell, goods) => cell.SetData(goods.Item, goods.Index));
    }

    private void RefreshGoods()
    {
        if (RefreshesLeft < 1 || !CanDecide)
            return;
        AwaitSight();
        DailyDataControl.I.AddData(StrConst.ExploreHonorShopRefreshCount, 1);
        Explore.RandomShopItem(Places);
        ShowGoods();
    }
}
