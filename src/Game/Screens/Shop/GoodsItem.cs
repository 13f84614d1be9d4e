/*
 * Shows one offer of the day and sells it for a price or for a video. SetData stores the offer and
 * calls Refresh, which works out from the store's state which button, surface and labels are
 * visible. The buy button, the video and the detail window all end in CheckGoodsTransaction, which
 * announces a successful purchase so that the shop can redraw.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>An offer in <see cref="DailyGoodsPage"/>.</summary>
public sealed class GoodsItem : BaseItem
{
    /// <summary>The place of gold, which is on sale every day and isn't one of the goods of the day.</summary>
    public const int NoGoodsIndex = -1;

    private const int FullPriceFactorTenths = 10;

    private DailyGoods goods = new();
    private int goodsIndex;

    private static StoreControl StoreControl => StoreControl.I;

    private BtnVideo VideoButton => Get<BtnVideo>("Btn_Ad");

    /// <param name="place">The index among the goods of the day, or <see cref="NoGoodsIndex"/>.</param>
    public void SetData(DailyGoods goods, int place)
    {
        // Must compare before the field is overwritten. A tap meant for the previous offer then
        // can't buy the new one.
        if (this.goods.id != goods.id)
            Get<KitButton>("Btn_Buy").IgnoreTapsBriefly();
        this.goods = goods;
        goodsIndex = place;
        // The callback holds the offer passed in here, not the field, so a video pays for the
        // offer it was started for.
        VideoButton.newAddVideoPlayCallBack(isWatched =>
        {
            if (isWatched)
                CheckGoodsTransaction(goods);
        }, firstReport: $"{goods.sTRItemID}", secondReport: $"{goods.goodsNum}");
        Refresh();
    }

    public override void Refresh()
    {
        var isOnSale = StoreControl.IsOnSale(goods);
        // Has to be set before ShowGoods, which multiplies the shown amount by it.
        VideoButton.GiftsPerClick = StoreControl.GetCountPerClick(goods);
        VideoButton.UpdateVisibility(isOnSale && goods.IsPaidByVideo);
        Get("Btn_Buy").SetActive(isOnSale && !goods.IsPaidByVideo);
        if (!goods.IsPaidByVideo)
            Get<KitButton>("Btn_Buy").SetPrice(goods.Price);
        var isGift = isOnSale && goods.IsPaidByVideo && VideoButton.IsFree;
        Get("Surface").SetActive(!isGift);
        Get("Surface_Free").SetActive(isGift);
        Get("Txt_SoldOut").SetActive(!isOnSale);
        Get<LangText>("Txt_SoldOut").Key = goods.IsPaidByVideo ? "yilingqu" : "Goods_Sold";
        // Gold (NoGoodsIndex) that is sold out for today has no details to show.
        Get<Button>("Btn_Detail").IsInteractable = isOnSale || goodsIndex != NoGoodsIndex;
        ShowGoods(isOnSale);
        ShowDiscountAndLimit(isOnSale);
    }

    protected override void Awake()
    {
        Get<Button>("Btn_Buy").AddClick(() => CheckGoodsTransaction(goods));
        Get<Button>("Btn_Detail").AddClick(ShowDetail);
    }

    private static void CheckGoodsTransaction(DailyGoods goods)
    {
        // A failed purchase leaves the detail window open and sends no message.
        if (!StoreControl.TryBuy(goods))
            return;
        EasyFunction.TryCloseView<BuyDailyGoodsTipUI>();
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshShopUI);
    }

    private void ShowDetail()
    {
        // The local copy ties the window's buy action to the offer it displays, even if this cell
        // gets another one meanwhile.
        var shown = goods;
        FerroxEntry.GetModule<UIModule>().Show<BuyDailyGoodsTipUI>(shown.id, goodsIndex, (Action)(() => CheckGoodsTransaction(shown)));
    }

    private void ShowGoods(bool isOnSale)
    {
        var count = goods.goodsNum * VideoButton.GiftsPerClick;
        var cell = Get<KitCell>("RewardPos");
        if (STRItemDictionary.GetParam(goods.sTRItemID) is { } item)
            cell.Show(item.Rate, item.Sprite, count > 1 ? BigDataAbbreviation.IntAbbreviation(count) : "");
        cell.HasCheckMark = !isOnSale;
    }

    private void ShowDiscountAndLimit(bool isOnSale)
    {
        // The discount counts tenths of the full price: 7 shows "70%", while 0 and 10 show no
        // badge.
        var isReduced = isOnSale && goods.discount is > 0 and < FullPriceFactorTenths;
        Get("Img_ZK").SetActive(isReduced);
        if (isReduced)
            Get<Text>("Txt_ZK").Content = $"{goods.discount * 10}%";
        // Only gold for a video has a daily count, and the count is hidden while the video button
        // is free.
        var isCounted = isOnSale && goodsIndex == NoGoodsIndex && goods.IsPaidByVideo && !VideoButton.IsFree;
        Get("Img_Limit").SetActive(isCounted);
        if (isCounted)
            Get<Text>("Txt_Limit").Content = LangText.GetFormat("Goods_Left", DailyDataControl.I.GetData(StrConst.D_ADGoldTimes));
    }
}
