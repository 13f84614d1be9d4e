using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;
using static Proj_pavik.Currency;

namespace Pavik.Players;

public sealed class ItemExamples : WindowExamples
{
    private const int TicketItemId = 1004;
    private const int LetterItemId = 3004;
    private const int KestrelPlansId = 5002;
    private const int ThistlePlansId = 5003;
    private const int AnvilPlansId = 5004;
    private const int AnvilItemId = 60004;
    private const int OldBellItemId = 70004;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ItemDetalUI>(Beginner, [TicketItemId]),
        For<ItemDetalUI>(MaxedOut, [AnvilItemId]),
        For<ItemDetalUI>(MaxedOut, [OldBellItemId]),
        For<LackingItemUI>(Beginner, [Diamonds]),
        For<LackingItemUI>(Beginner, [Gold]),
        For<LackingItemUI>(Beginner, [KestrelPlansId], WinStars),
        For<LackingItemUI>(Midway, [ThistlePlansId], UnlockAllItemSources),
        For<LackingItemUI>(MaxedOut, [LetterItemId], static () => DailyDataControl.I.SetData(StrConst.LuckyDraw_DailyCostCount, 3)),
        For<LackingItemUI>(MaxedOut, [AnvilPlansId]),
        For<LackingItemUI>(MaxedOut, [AnvilPlansId], static () => GlobalConstData.ForceSetBattleStatus(BattleEnum.GameFinish)),
        For<ShortagesUI>(Beginner, [Gold]),
        For<ShortagesUI>(Midway, [AnvilPlansId]),
    ];

    private static void WinStars()
    {
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id is >= 1001 and <= 1005))
            CareerSimulator.WinMission(mission, stars: 2);
    }

    private static void UnlockAllItemSources()
    {
        BossInfoDictionary.GetParamList().ForEach(static boss => PlayDataControl.I.SetData(StrConst.BeatSingleBossDegree + boss.id, 1));
        var goods = StoreControl.I.GetGoodsOnSale();
        goods[0] = DailyGoodsDictionary.GetParamList().Find(static goods => goods.sTRItemID == ThistlePlansId)!;
        goods[0].goodsState = 1;
        PlayDataControl.I.SetDailyGoodsList(goods);
    }
}
