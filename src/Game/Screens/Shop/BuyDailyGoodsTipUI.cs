namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Shows an offer of the daily shop in detail. Opened with the id of the <see cref="DailyGoods"/>, its index among the goods of the day (-1 for gold, which isn't
/// one of them), and the action that buys it. This action also closes the window, but only if the player has really bought the offer.
/// </summary>
public sealed class BuyDailyGoodsTipUI : UIOrderBase
{
    private const int NoPlace = -1;
    private const float RoomForButtons = 300;

    private DailyGoods? goods;
    private int place;
    private Action? buy;

    public BuyDailyGoodsTipUI() => Weight = 200;

    private bool IsOnOffer => goods is not null && (place == NoPlace || PlayDataControl.I.GetData(StrConst.DailySourceGoodsStatePrefix + place) != 0);

    /// <summary>Shows the button that buys the offer, or none if the offer is sold out.</summary>
    public override void Refresh()
    {
        var isForVideo = goods?.IsForVideo == true;
        Get<BtnVideo>("Btn_Ad").SetShown(IsOnOffer && isForVideo);
        Get("btnConfirm").SetActive(IsOnOffer && !isForVideo);
        if (IsOnOffer && !isForVideo)
            Get<KitButton>("btnConfirm").SetPrice(goods!.Price);
    }

    protected override void InitializeComponent()
    {
        goods = DailyGoodsDictionary.GetParam(GetArg<int>(0));
        place = GetArg<int>(1);
        buy = GetArg<Action>(2);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnBGClose").AddClick(CloseSelf);
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("btnConfirm").AddClick(() => buy?.Invoke());
        Get<BtnVideo>("Btn_Ad").newAddVideoPlayCallBack(isWatched =>
        {
            if (isWatched)
                buy?.Invoke();
        }, firstReport: $"{goods?.sTRItemID}", secondReport: $"{goods?.goodsNum}");
        if (goods is not null && STRItemDictionary.GetParam(goods.sTRItemID) is { } item)
        {
            Get<BtnVideo>("Btn_Ad").Left = StoreControl.I.CountTogether(goods);
            ShowGoods(item, goods.goodsNum * Get<BtnVideo>("Btn_Ad").Left);
        }

        BannerADControl.I.Accompany(this);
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

        Get("MessageBody").RectTransform.Height = Get<EquipmentFacts>("TopContent_E").Show(piece) + RoomForButtons;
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
