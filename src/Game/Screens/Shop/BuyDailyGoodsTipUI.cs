namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows an offer of the daily shop in detail. Opened with the id of the <see cref="DailyGoods"/>, its index among the goods of the day (-1 for gold),
/// and the action that buys it. This action also closes the window, but only if the player has really bought the offer.
/// </summary>
public sealed class BuyDailyGoodsTipUI : UIOrderBase
{
    private const int NoGoodsIndex = -1;
    private const float ButtonAreaHeight = 300;

    private DailyGoods? goods;
    private int goodsIndex;
    private Action? onBuy;

    public BuyDailyGoodsTipUI() => Weight = 200;

    private bool IsOnOffer
        => goods is not null && (goodsIndex == NoGoodsIndex || PlayDataControl.I.GetData(StrConst.DailySourceGoodsStatePrefix + goodsIndex) != 0);

    /// <summary>Shows the button that buys the offer, or none if the offer is sold out.</summary>
    public override void Refresh()
    {
        var isForVideo = goods?.IsPaidByVideo == true;
        Get<BtnVideo>("Btn_Ad").UpdateVisibility(IsOnOffer && isForVideo);
        Get("btnConfirm").SetActive(IsOnOffer && !isForVideo);
        if (IsOnOffer && !isForVideo)
            Get<KitButton>("btnConfirm").SetPrice(goods!.Price);
    }

    protected override void InitializeComponent()
    {
        goods = DailyGoodsDictionary.GetParam(GetArg<int>(0));
        goodsIndex = GetArg<int>(1);
        onBuy = GetArg<Action>(2);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnBGClose").AddClick(CloseSelf);
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btnConfirm").AddClick(() => onBuy?.Invoke());
        Get<BtnVideo>("Btn_Ad").newAddVideoPlayCallBack(isWatched =>
        {
            if (isWatched)
                onBuy?.Invoke();
        }, firstReport: $"{goods?.sTRItemID}", secondReport: $"{goods?.goodsNum}");
        if (goods is not null && STRItemDictionary.GetParam(goods.sTRItemID) is { } item)
        {
            Get<BtnVideo>("Btn_Ad").GiftsPerClick = StoreControl.I.GetCountPerClick(goods);
            ShowGoods(item, goods.goodsNum * Get<BtnVideo>("Btn_Ad").GiftsPerClick);
        }

        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void ShowGoods(STRItem item, int count)
    {
        var piece = item is { Type: STRItemType.ChangeToEquipment, ItemEffectArray: [var effect, ..] }
            ? EquipmentDictionary.GetParam(ItemEffectInterpreter.GetEquipmentKeyByEffect(effect))
            : null;
        Get("TopContent").SetActive(piece is null);
        Get("TopContent_E").SetActive(piece is not null);
        if (piece is null)
        {
            ShowItem(item, count);
            return;
        }

        Get("MessageBody").RectTransform.Height = Get<EquipmentFactsView>("TopContent_E").Show(piece) + ButtonAreaHeight;
    }

    private void ShowItem(STRItem item, int count)
    {
        Get<KitCell>("OutImageItem").Show(item.Rate, item.Sprite, count > 1 ? $"x{count}" : "");
        Get<Text>("Name").Content = LangText.GetText(item.Name);
        Get<Text>("Name").Color = ColorConst.GetColorByRare(item.Rate);
        Get<Text>("Des").Content = LangText.GetText(item.Des);
        Get("MessageBody").RectTransform.Height += Get<Text>("Des").PreferredHeight;
    }
}
