/*
 * Lists examples of the windows that describe an item or tell the player that it is lacking. The
 * arguments name the item, and the `given` steps change what the player has won, spent or unlocked
 * before the window lists its ways to get more. WinStars and UnlockAllItemSources prepare the
 * larger cases through the shared data controls.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;
using static Proj_pavik.Currency;

namespace Pavik.Players;

public sealed class ItemExamples : WindowExamples
{
    private const int TicketItemId = 1004;
    private const int LetterItemId = 3004;
    private const int KestrelPlansItemId = 5002;
    /// <summary>
    /// Serves both as the lacking item and as the search key in UnlockAllItemSources, so the daily
    /// shop offers the very item that the window is about.
    /// </summary>
    private const int ThistlePlansItemId = 5003;
    private const int AnvilPlansItemId = 5004;
    private const int AnvilItemId = 60004;
    private const int OldBellItemId = 70004;

    protected override IEnumerable<WindowExample> All =>
    [
        For<ItemDetalUI>(Beginner, [TicketItemId]),
        For<ItemDetalUI>(MaxedOut, [AnvilItemId]),
        For<ItemDetalUI>(MaxedOut, [OldBellItemId]),
        For<LackingItemUI>(Beginner, [Diamonds]),
        For<LackingItemUI>(Beginner, [Gold]),
        For<LackingItemUI>(Beginner, [KestrelPlansItemId], WinStars),
        For<LackingItemUI>(Midway, [ThistlePlansItemId], UnlockAllItemSources),
        For<LackingItemUI>(MaxedOut, [LetterItemId], static () => DailyDataControl.I.SetData(StrConst.LuckyDraw_DailyCostCount, 3)),
        For<LackingItemUI>(MaxedOut, [AnvilPlansItemId]),
        For<LackingItemUI>(MaxedOut, [AnvilPlansItemId], static () => GlobalConstData.ForceSetBattleStatus(BattleEnum.GameFinish)),
        For<ShortagesUI>(Beginner, [Gold]),
        For<ShortagesUI>(Midway, [AnvilPlansItemId]),
    ];

    private static void WinStars()
    {
        // Wins the five missions 1001 to 1005 with two stars each, which makes ten stars if they
        // are all in the table.
        foreach (var mission in MissionDictionary.GetParamList().Where(static mission => mission.id is >= 1001 and <= 1005))
            CareerSimulator.WinMission(mission, stars: 2);
    }

    private static void UnlockAllItemSources()
    {
        // Each boss has its own key, made of the constant and the boss's id.
        BossInfoDictionary.GetParamList().ForEach(static boss => PlayDataControl.I.SetData(StrConst.BeatSingleBossDegree + boss.id, 1));
        var goods = StoreControl.I.GetOrChooseDailyGoods();
        // Puts the matching goods in the first place of the day's list, which must therefore have
        // at least one entry.
        goods[0] = DailyGoodsDictionary.GetParamList().Find(static goods => goods.sTRItemID == ThistlePlansItemId)!;
        goods[0].goodsState = 1;
        PlayDataControl.I.SetDailyGoodsList(goods);
    }
}
