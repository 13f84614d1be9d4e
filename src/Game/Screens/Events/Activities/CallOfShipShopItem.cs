/*
 * Fills one cell of the shop from its row in the shop table and buys the item when the button is
 * clicked. The click uses the id kept by the last SetData, then calls SetData again to redraw the
 * bought count and the button.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>An item in the shop of the event. The player pays with echoes, a currency of this event.</summary>
public sealed class CallOfShipShopItem : BaseItem
{
    private int shopId;

    private static CallOfShipActControl CallOfShipActControl => CallOfShipActControl.I;

    public void SetData(int id)
    {
        shopId = id;
        var goods = CallOfShipActShopDictionary.GetParam(id);
        gameObject.SetActive(goods is not null);
        if (goods is null)
            return;
        var canBuy = CallOfShipActControl.CheckCanBuy(id);
        // Only the first reward is shown, so the row must hold at least one.
        var sold = TempDataManager.SplitRewards(goods.item)[0];
        Cells<BoxRewardItem>("item").Show([sold], !canBuy);
        Get<Text>("text_name").Content = LangText.GetText(STRItemDictionary.GetParam(sold.ID)?.Name ?? "");
        // A limit of 0 hides the count, which would otherwise read like "3/0".
        Get("img_count").SetActive(goods.LimitCount != 0);
        Get<Text>("text_num").Content = $"{CallOfShipActControl.GetShopItemBuyCount(id)}/{goods.LimitCount}";
        Get("img_noCount").SetActive(!canBuy);
        Get("btn_buy").SetActive(canBuy);
        Get<KitButton>("btn_buy").SetPrice([.. UserItemControl.GetItemList(goods.Consume)]);
    }

    protected override void Awake() => Get<Button>("btn_buy").AddClick(() =>
    {
        CallOfShipActControl.TryBuyItemFromShop(shopId);
        SetData(shopId);
    });
}
