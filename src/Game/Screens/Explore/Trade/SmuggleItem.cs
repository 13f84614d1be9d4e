/*
 * Shows one of the goods with its price, stock and possible profit, and opens the windows for
 * trading it. SetData stores the goods and price, updates the texts and buttons, and starts moving
 * the price mark. The click handlers bound in Awake read the stored values when pressed.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell for one of a smuggler's goods: its price on a scale from cheap to dear, and what the player would gain or lose by selling now.</summary>
public sealed class SmuggleItem : BaseItem
{
    private const float PriceMarkMoveSeconds = 0.4f;
    private static readonly Color GainColor = Color.FromBytes(244, 248, 255);
    private static readonly Color LossColor = Color.FromBytes(255, 138, 156);

    private readonly BoxRewardItem goodsCell = new();
    private SmuggleItemDetail? goods;
    private int price;

    // The position of the price on its scale, from 0 to 1. The usual price is in the middle.
    private float priceMarkPosition = 0.5f;

    private static UIModule UIModule => FerroxEntry.GetModule<UIModule>();

    private int OwnedCount => UserItemControl.I.GetItemNum(goods?.id ?? 0);

    private bool CanPay => ExploreSystemControl.DataFacade.Honour >= price;

    /// <summary>Shows the goods at this price. If the goods have no row, the cell doesn't change.</summary>
    public void SetData(int goodsId, int unitPrice)
    {
        if (SmuggleItemDetailDictionary.GetParam(goodsId) is not { } row)
            return;
        // OwnedCount and CanPay read these two fields, so both must be set before the lines below
        // use them.
        goods = row;
        price = unitPrice;
        goodsCell.SetData(new UserItemData(goodsId, OwnedCount), showName: false);
        goodsCell.SetNumText($"{OwnedCount}/{row.countLimit}");
        Get<Text>("Name").Content = LangText.GetText(STRItemDictionary.GetParam(goodsId)?.Name ?? "");
        Get<Text>("Txt_curPrice").Content = $"{price}";
        Get("Btn_sale").SetActive(OwnedCount > 0);
        // Too little renown changes only the look. The button stays unlocked, so that a press
        // reaches OpenBuyWindow, which then shows what is lacking.
        if (OwnedCount < row.countLimit)
            Get<KitButton>("Btn_buy").UnlockAndSetLook(CanPay ? ButtonLook.Plain : ButtonLook.Unaffordable);
        else
            Get<KitButton>("Btn_buy").Lock(LangText.GetText("Smuggle_Full"));
        ShowProfit();
        // Starts from the place that MovePriceMark stored last, so a new price moves the mark on
        // from there instead of from the middle.
        Tween.Between(priceMarkPosition, GetPriceMarkPosition(row), PriceMarkMoveSeconds, MovePriceMark).EndWhenDestroyed(Get<Image>("Mark"));
    }

    protected override void Awake()
    {
        goodsCell.InstantiateNoNewItem(Get("BoxRewardItem"));
        Get<Button>("Btn_buy").AddClick(OpenBuyWindow);
        Get<Button>("Btn_sale").AddClick(OpenSaleWindow);
    }

    /// <summary>
    /// Needs goods to be set, which SetData does before calling. With 4 owned, a price of 12 and an
    /// average cost of 10, the profit is 8; name, arrow and colour carry the sign, because the
    /// number is absolute.
    /// </summary>
    private void ShowProfit()
    {
        var cost = ExploreSystemControl.SmuggleCtrl.GetAverageCost(goods!.id);
        var profit = OwnedCount * (price - cost);
        Get("Txt_cost").SetActive(OwnedCount > 0);
        Get<Text>("Txt_cost").Content = LangText.GetFormat("Smuggle_Cost", cost);
        var profitName = profit < 0 ? "Smuggle_Loss" : "Smuggle_Profit";
        Get<Text>("ProfitName").Content = LangText.GetText(OwnedCount == 0 ? "Smuggle_None" : profitName);
        Get("Way").SetActive(OwnedCount > 0);
        Get<Image>("Way").SetSpriteAuto(profit < 0 ? "MarkFall" : "MarkRise");
        Get("Txt_profit").SetActive(OwnedCount > 0);
        Get<Text>("Txt_profit").Content = $"{Math.Abs(profit)}";
        Get<Text>("Txt_profit").Color = profit < 0 ? LossColor : GainColor;
    }

    private float GetPriceMarkPosition(SmuggleItemDetail row)
    {
        // The difference from the standard price in percent: 250 against 200 gives 25. Math.Max
        // keeps a standard price of 0 from dividing by zero.
        var change = 100f * price / Math.Max(1, row.standardPrice) - 100;
        // Falls are scaled by the lower limit and rises by the upper one, so each limit lies at an
        // end of the scale. A rise of 25 with an upper limit of 50 gives 0.5 + 12.5 / 50 = 0.75.
        return Math.Clamp(0.5f + change / 2 / Math.Max(1, change < 0 ? row.priceLowerLimit : row.priceUpperLimit), 0, 1);
    }

    private void MovePriceMark(float place)
    {
        priceMarkPosition = place;
        var rect = Get<Image>("Mark").RectTransform;
        rect.AnchorMin = rect.AnchorMin with { X = place };
        rect.AnchorMax = rect.AnchorMax with { X = place };
    }

    private void OpenBuyWindow()
    {
        // Stays null until SetData has found a row.
        if (goods is null)
            return;
        // Checked again at the press, because stock and renown can change after the cell was
        // drawn.
        if (OwnedCount >= goods.countLimit)
            EasyFunction.ShowMessage(LangText.GetText("ExGoodsName15"));
        else if (!CanPay)
            UserItemControl.I.ShowLackingItem(Currency.Renown);
        else
            UIModule.Show<ExploreSmuggleBuyUI>(goods.id, price);
    }

    private void OpenSaleWindow()
    {
        if (OwnedCount > 0)
            UIModule.Show<ExploreSmuggleSaleUI>(goods!.id, price);
    }
}
