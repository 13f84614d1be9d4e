/*
 * Supplies sample screens of the purchase tips for items and for daily goods. The daily window
 * finds its goods by offer id, so SetDailyOffer rewrites offer 1 in the shared table before the
 * window opens. That change outlives the example, which is why each daily example sets its own
 * offer.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;
using static Proj_pavik.Currency;

namespace Pavik.Players;

public sealed class ShopExamples : WindowExamples
{
    private const int RepairFoamItemId = 4002;
    private const int SpareChargeItemId = 4003;
    /// <summary>
    /// Fills the same purchaseType field as Gold does, so one number tells how the goods are paid.
    /// </summary>
    private const int VideoPurchaseType = 1003;

    protected override IEnumerable<WindowExample> All =>
    [
        For<BuyTipUI>(Beginner, [RepairFoamItemId, null, 2]),
        For<BuyTipUI>(Beginner, [SpareChargeItemId, null, 1]),
        For<BuyTipUI>(MaxedOut, [SpareChargeItemId, null, 3]),
        For<BuyDailyGoodsTipUI>(Beginner, [1, -1], static () => SetDailyOffer(RepairFoamItemId, 3, Gold)),
        For<BuyDailyGoodsTipUI>(Beginner, [1, -1], static () => SetDailyOffer(GetEquipmentItemIdByRarity(1), 1, Gold)),
        For<BuyDailyGoodsTipUI>(MaxedOut, [1, -1], static () => SetDailyOffer(GetEquipmentItemIdByRarity(3), 1, VideoPurchaseType)),
    ];

    /// <summary>
    /// Takes the first match in table order, so the item may change with the table; with no match,
    /// First throws.
    /// </summary>
    private static int GetEquipmentItemIdByRarity(int rarity)
        => STRItemDictionary.GetParamList().First(row => row.Type == STRItemType.ChangeToEquipment && row.Rate == rarity).id;

    // Replaces the first offer, so that any kind of goods can be shown.
    private static void SetDailyOffer(int item, int count, int paidWith)
        => DailyGoodsDictionary.Instance.TempInit(
            $$"""{ "id": 1, "sTRItemID": {{item}}, "goodsNum": {{count}}, "purchaseType": {{paidWith}}, "goodsPrice": 1500 }""");
}
