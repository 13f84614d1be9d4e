namespace Proj_pavik;

/// <summary>Products of the store: whoever sells one shows its price and lets the player buy it; what it does is written in its item.</summary>
public sealed class ProductControl : RichControlBase<ProductControl>
{
    private const int FirstItem = 90000;
    private const int MostProducts = 999;

    public IStore Store { get; set; } = new DiamondStore();

    /// <summary>What is given for the product, if there is such a row.</summary>
    public static STRItem? GetItem(int product)
        => product is > 0 and <= MostProducts && STRItemDictionary.Contain(FirstItem + product) ? STRItemDictionary.GetParam(FirstItem + product) : null;

    /// <summary>How often the product was bought.</summary>
    public static int GetBought(int product) => PlayDataControl.I.GetData(StrConst.ProductBought + product);

    /// <summary>Whether a pack may be shown to the player. If not, the log hears of it.</summary>
    /// <param name="contents">Items and counts by turns.</param>
    /// <param name="hasPrice">Also true for a pack that isn't sold.</param>
    public static bool CanOffer(ConfigRow pack, int[] contents, bool hasPrice)
    {
        if (hasPrice && contents.Length > 0 && contents.Where(static (_, place) => place % 2 == 0).All(STRItemDictionary.Contain))
            return true;
        Log.Error($"{pack.GetType().Name} {pack.id} isn't offered, because there is no such item or product as it names.");
        return false;
    }

    /// <summary>What its button shows; nothing where the product isn't sold, and then there should be no button.</summary>
    public UserItemData? GetPrice(int product) => GetItem(product) is null ? null : Store.GetPrice(product);

    /// <summary>Lets the player pay for the product, and gives it once that is done. "Store_Bought" tells of it. Nothing is sold unless the button that he has pressed shows the price.</summary>
    public void Buy(int product)
    {
        if (GetItem(product) is not { } item || Store.GetPrice(product) is not { } price)
        {
            Log.Error($"Product {product} has no item or no price, so it can't be bought.");
            return;
        }

        // A day may have turned below his finger, and the window not be drawn anew yet.
        if (KitButton.Pressed?.Shows(price) != true)
        {
            UIOrderManager.Instance.WakeTop();
            return;
        }

        var (buyer, isGiven) = (GlobalData.LoginUserID, false);
        Store.Buy(product, () =>
        {
            // A store may answer twice, or so late that somebody else plays.
            if (isGiven)
                return;
            if (buyer.Length > 0 && buyer != GlobalData.LoginUserID)
            {
                Log.Error($"Product {product} is not given now, because player {buyer} has paid for it, and another one plays.");
                return;
            }

            isGiven = true;
            Give(product, item, price.Num);
        });
    }

    // All in one frame, and saved at its end: whatever ends the program leaves the price or the goods.
    private static void Give(int product, STRItem item, int price)
    {
        var data = PlayDataControl.I;
        data.AddData(StrConst.ProductBought + product, 1);
        data.AddData(StrConst.PurchaseCount, price);
        data.AddData(StrConst.PurchaseCountUSA, price * 100);
        DailyPackControl.I.CountPurchaseDay();
        ItemEffectInterpreter.Interpreter(item.ItemEffectArray, new ItemWayInfo(ItemWay.产出_内购商品, product), count: 1);
        MsgDispatcher.SendMessage(MyGlobalEventType.Store_Bought, product);
        CloudSaveManager.Instance.SaveToCloud();
    }
}
