namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Sells an item, for gold, for diamonds or for a video. Opened with the arguments of <c>Refresh</c>: the item's id, the callback for a purchase,
/// the mode, and optionally how many of the item are sold together.
/// </summary>
public sealed class BuyTipUI : UIOrderBase
{
    private int itemId;
    private int count;
    private UserItemData price;
    private Action<int, int>? boughtCallback;

    public BuyTipUI() => Weight = 200;

    public override void Refresh() => Refresh(GetArg<int>(0), GetArg<Action<int, int>>(1), GetArg<int>(2), Math.Max(1, GetArg<int>(3)));

    /// <summary>Shows the offer for an item, in place of the offer before it.</summary>
    /// <param name="bought">Called after a purchase, with the item's id and how many of it the player has now.</param>
    /// <param name="mode">1 for gold or diamonds alone, 3 for a video alone, any other number for both.
    /// With 2, a text also says that the video comes once a day.</param>
    public void Refresh(int itemId, Action<int, int>? bought, int mode, int count = 1)
    {
        if (m_isDispose)
            return;
        this.itemId = itemId;
        boughtCallback = bought;
        this.count = count;
        var video = Get<BtnVideo>("btnAD");
        video.newAddVideoPlayCallBack(ClaimForVideo, firstReport: $"{itemId}", secondReport: "1");
        video.UpdateVisibility(mode != 1);
        Get("btnConfirm").SetActive(mode != 3);
        Get("Tip").SetActive(mode == 2);
        if (STRItemDictionary.GetParam(itemId) is { } row)
            Show(row);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnBGClose").AddClick(CloseSelf);
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btnConfirm").AddClick(() => UserItemControl.I.BuyItem(itemId, count));
        Listen(MyGlobalEventType.Shop_BuyItemResult, OnPurchaseResult);
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void Show(STRItem row)
    {
        Get<Text>("BuyTipText").Content = LangText.GetFormat("BuyTip", LangText.GetText(row.Name));
        Get<Text>("DesTxt").Content = LangText.GetText(row.Des);
        Get<KitCell>("BoxImg").Show(row.Rate, row.Sprite, count > 1 ? $"x{count}" : "");
        price = UserItemControl.GetPrice(row, count);
        Get<KitButton>("btnConfirm").SetPrice(price);
    }

    private void OnPurchaseResult(object?[]? args)
    {
        if (args is [1, int item, int held, ..])
            boughtCallback?.Invoke(item, held);
        // If the player can't pay the price, the offer stays open, so that the player can get what is missing and come back.
        else if (!UserItemControl.I.IsItemEnough(price.ID, price.Num))
            return;
        CloseSelf();
    }

    private void ClaimForVideo(bool isWatched)
    {
        if (!isWatched)
            return;
        DailyDataControl.I.SetData(StrConst.D_BattleItem_AD_ + itemId, 1);
        UserItemControl.I.AddItem(new UserItemData(itemId, 1), ItemWayInfo.Default);
        if (m_isDispose)
            return;
        boughtCallback?.Invoke(itemId, UserItemControl.I.GetItemNum(itemId));
        CloseSelf();
    }
}
