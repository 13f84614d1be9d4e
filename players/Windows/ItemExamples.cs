using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.KnownPlayer;
using static Proj_pavik.Currency;

namespace Pavik.Players;

public sealed class ItemExamples : WindowExamples
{
    private const int Ticket = 1004;
    private const int Letter = 3004;
    private const int KestrelPlans = 5002;
    private const int ThistlePlans = 5003;
    private const int AnvilPlans = 5004;
    private const int Anvil = 60004;
    private const int OldBell = 70004;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ItemDetalUI>(New, [Ticket]),
        For<ItemDetalUI>(Owner, [Anvil]),
        For<ItemDetalUI>(Owner, [OldBell]),
        For<LackingItemUI>(New, [Diamonds]),
        For<LackingItemUI>(New, [Gold]),
        For<LackingItemUI>(New, [KestrelPlans], WinStars),
        For<LackingItemUI>(Midway, [ThistlePlans], OpenAllWays),
        For<LackingItemUI>(Owner, [Letter], static () => DailyDataControl.I.SetData(StrConst.LuckyDraw_DailyCostCount, 3)),
        For<LackingItemUI>(Owner, [AnvilPlans]),
        For<LackingItemUI>(Owner, [AnvilPlans], static () => GlobalConstData.ForceSetBattleStatus(BattleEnum.GameFinish)),
        For<ShortagesUI>(New, [Gold]),
        For<ShortagesUI>(Midway, [AnvilPlans]),
    ];

    private static void WinStars()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id is >= 1001 and <= 1005))
            Career.Win(mission, stars: 2);
    }

    private static void OpenAllWays()
    {
        BossInfoDictionary.GetParamList().ForEach(static boss => PlayDataControl.I.SetData(StrConst.BeatSingleBossDegree + boss.id, 1));
        var goods = StoreControl.I.GetGoodsOnSale();
        goods[0] = DailyGoodsDictionary.GetParamList().Find(static goods => goods.sTRItemID == ThistlePlans)!;
        goods[0].goodsState = 1;
        PlayDataControl.I.SetDailyGoodsList(goods);
    }
}
