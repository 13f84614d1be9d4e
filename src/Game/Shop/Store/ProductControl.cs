namespace Proj_pavik;

/// <summary>
/// Sells the products of the store.
/// Windows show the price and call <see cref="Buy"/>; the effects of the product's item decide what the player gets.
/// </summary>
public sealed class ProductControl : RichControlBase<ProductControl>
{
    private const int FirstProductItemId = 90000;
    private const int MaxProductId = 999;

    public IStore Store { get; set; } = new DiamondStore();

    /// <summary>The item that the player gets for the product; null if it has none.</summary>
    public static STRItem? GetProductItem(int product)
        => product is > 0 and <= MaxProductId && STRItemDictionary.Contain(FirstProductItemId + product)
            ? STRItemDictionary.GetParam(FirstProductItemId + product)
            : null;

    /// <summary>How often the product was bought.</summary>
    public static int GetBoughtCount(int product) => PlayDataControl.I.GetData(StrConst.ProductBoughtCountPrefix + product);

    /// <summary>Whether a pack may be offered to the player. If not, the reason is logged.</summary>
    /// <param name="contents">Pairs of item id and count.</param>
    /// <param name="hasPrice">Whether the pack has a valid price. Also true for a pack that isn't sold.</param>
    public static bool CanOffer(ConfigRow pack, int[] contents, bool hasPrice)
    {
        if (hasPrice && contents.Length > 0 && contents.Where(static (_, place) => place % 2 == 0).All(STRItemDictionary.Contain))
            return true;
        Log.Error($"{pack.GetType().Name} {pack.id} isn't offered, because its product or one of its items does not exist.");
        return false;
    }

    /// <summary>The price for the product's button; null if the product isn't sold, and then there should be no button.</summary>
    public UserItemData? GetPrice(int product) => GetProductItem(product) is null ? null : Store.GetPrice(product);

    /// <summary>
    /// Lets the player pay for the product, then gives it and sends "Store_Bought".
    /// Nothing is sold unless the pressed button shows the present price.
    /// </summary>
    public void Buy(int product)
    {
        if (GetProductItem(product) is not { } item || Store.GetPrice(product) is not { } price)
        {
            Log.Error($"Product {product} has no item or no price, so it can't be bought.");
            return;
        }

        // If a new day has begun just before the press, the button still shows yesterday's price. Nothing is sold then, and the window is updated.
        if (KitButton.ButtonTappedThisFrame?.ShowsPrice(price) != true)
        {
            UIOrderManager.Instance.WakeTopWindow();
            return;
        }

        var buyer = GlobalData.LoginUserID;
        var isGiven = false;
        Store.Buy(product, () =>
        {
            // A store may call back twice, or so late that another player is logged in.
            if (isGiven)
                return;
            if (buyer.Length > 0 && buyer != GlobalData.LoginUserID)
            {
                Log.Error($"The game does not give product {product}, because player {buyer} has paid for it, but another player is logged in now.");
                return;
            }

            isGiven = true;
            GiveProduct(product, item, price.Num);
        });
    }

    // Everything changes in one frame and is saved together, so that the player can't lose both the price and the goods if the program ends.
    private static void GiveProduct(int product, STRItem item, int price)
    {
        var data = PlayDataControl.I;
        data.AddData(StrConst.ProductBoughtCountPrefix + product, 1);
        data.AddData(StrConst.PurchaseCount, price);
        data.AddData(StrConst.PurchaseCountUSA, price * 100);
        DailyPackControl.I.RecordPurchaseDay();
        ItemEffectInterpreter.Interpreter(item.ItemEffectArray, new ItemWayInfo(ItemWay.产出_内购商品, product), count: 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.Store_Bought, product);
        CloudSaveManager.Instance.SaveToCloud();
    }
}
