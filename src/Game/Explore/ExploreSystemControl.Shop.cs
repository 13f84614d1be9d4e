namespace Proj_pavik;

/// <content>The goods of the honour shop, which change with each map.</content>
public sealed partial class ExploreSystemControl
{
    /// <summary>How many goods the shop offers at a time.</summary>
    public const int ShopSlotCount = 6;

    private const string ShopItem = "ExShop_ID_";
    private const string ShopStateKeyPrefix = "ExShop_State_";

    /// <summary>Returns the goods in the first places of the shop, as ids of <see cref="ExploreShop"/>; none if that table is empty.</summary>
    public List<int> GetExploreShopID(int count)
    {
        if (Enumerable.Range(0, count).Any(place => !ExploreShopDictionary.Contain(GetShopRowId(place))))
            RandomShopItem(count);
        return ExploreShopDictionary.GetParamList().Count == 0 ? [] : [.. Enumerable.Range(0, count).Select(GetShopRowId)];
    }

    /// <summary>
    /// Returns whether the item is among the present goods and not bought yet.
    /// Before the player has seen the goods it is not, because they are drawn only then.
    /// </summary>
    public bool IsItemOnSale(int item) => Enumerable.Range(0, ShopSlotCount)
        .Any(place => GetExploreShopState(place) == 0 && ExploreShopDictionary.GetParam(GetShopRowId(place))?.sTRItemID == item);

    /// <summary>Returns whether the honour shop can offer the item to the player.</summary>
    public bool CanShopOfferItem(int item) => ExploreShopDictionary.GetParamList().Exists(row => row.sTRItemID == item && AreGoodsUnlocked(row));

    /// <summary>Draws new goods for the first places, and saves.</summary>
    public void RandomShopItem(int count)
    {
        var all = ExploreShopDictionary.GetParamList();
        if (all.Count == 0)
        {
            Log.Error($"The table {nameof(ExploreShop)} has no rows, so the honour shop stays empty.");
            return;
        }

        var goods = all.FindAll(AreGoodsUnlocked);
        if (goods.Count == 0)
            goods = all;
        for (var place = 0; place < count; place++)
        {
            var fitting = goods.FindAll(row => row.goodsType == place + 1);
            var drawn = fitting.Count == 0 ? map.GetRandom(goods) : PickRandomGoods(fitting);
            exploreData.Temp_SetData(ShopItem + place, drawn.id);
            SetExploreShopState(place, 0);
        }

        exploreData.SaveData();
    }

    /// <summary>Returns 1 if the player has already bought the item at that place of the shop.</summary>
    public int GetExploreShopState(int place) => exploreData.Temp_GetData(ShopStateKeyPrefix + place);

    public void SetExploreShopState(int place, int state) => exploreData.Temp_SetData(ShopStateKeyPrefix + place, state);

    private bool AreGoodsUnlocked(ExploreShop row)
        => row.minVideo <= exploreData.ExChapterID && PlayDataManager.Instance.CheckPassWithUnlock(row.MissionId, showMessage: false);

    private int GetShopRowId(int place) => exploreData.Temp_GetData(ShopItem + place);

    private static ExploreShop PickRandomGoods(List<ExploreShop> goods)
    {
        var spread = goods.Sum(static row => row.goodsWeight + 1) - 1;
        return goods.MaxBy(row => row.goodsWeight + RandomHelper.Random(0, spread))!;
    }
}
