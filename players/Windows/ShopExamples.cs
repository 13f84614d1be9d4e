using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;
using static Proj_pavik.Currency;

namespace Pavik.Players;

public sealed class ShopExamples : WindowExamples
{
    private const int RepairFoam = 4002;
    private const int SpareCharge = 4003;
    private const int Video = 1003;

    protected override IEnumerable<WindowExample> All =>
    [
        For<BuyTipUI>(New, [RepairFoam, null, 2]),
        For<BuyTipUI>(New, [SpareCharge, null, 1]),
        For<BuyTipUI>(Owner, [SpareCharge, null, 3]),
        For<BuyDailyGoodsTipUI>(New, [1, -1], static () => Offer(RepairFoam, 3, Gold)),
        For<BuyDailyGoodsTipUI>(New, [1, -1], static () => Offer(EquipmentOf(1), 1, Gold)),
        For<BuyDailyGoodsTipUI>(Owner, [1, -1], static () => Offer(EquipmentOf(3), 1, Video)),
    ];

    private static int EquipmentOf(int suit)
        => STRItemDictionary.GetParamList().First(row => row.Type == STRItemType.ChangeToEquipment && row.Rate == suit).id;

    // Replaces the first offer, so that any kind of goods can be shown.
    private static void Offer(int item, int count, int paidWith)
        => DailyGoodsDictionary.Instance.TempInit(
            $$"""{ "id": 1, "sTRItemID": {{item}}, "goodsNum": {{count}}, "purchaseType": {{paidWith}}, "goodsPrice": 1500 }""");
}
