/*
 * Offers an item for a price, showing only the price. InitEvent fixes both, and Buy hands over the
 * item only after TryPayAndDecide has succeeded.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The panel for an event where the player buys an item without seeing it first.</summary>
public sealed class RandomBuyEventUI : IEventBase_New
{
    public Button BtnLeave = null!;
    public Button BtnBuy = null!;

    private UserItemData goodsItem;
    private UserItemData priceItem;

    public override void InitEvent(ExEvent row)
    {
        base.InitEvent(row);
        // Drawn before the purchase, so pressing the button again after a failed payment is still
        // for the same item.
        goodsItem = DrawRandomItem(0);
        priceItem = new UserItemData(GetInt(1), GetInt(2));
        BtnBuy.GetComponent<KitButton>()?.SetPrice(priceItem);
    }

    protected override void OnCreated()
    {
        BtnLeave.AddClick(Leave);
        BtnBuy.AddClick(Buy);
    }

    private void Buy()
    {
        if (TryPayAndDecide(ItemWay.产出_探索交易事件, priceItem))
            GiveRewardsAndContinue(ItemWay.产出_探索交易事件, goodsItem);
    }
}
