/*
 * Lists examples of the shop's packs, the bank and the privilege window, before and after the
 * player has taken or bought something. MarkGiftsTaken and MarkPacksBought write daily counters
 * through SetDailyData and add to them with calls to DailyPackControl. Watched videos and the
 * privilege purchase go out as messages instead, so the game's own listeners handle them.
 */
using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class PackExamples : WindowExamples
{
    private const int PrivilegeProductId = 5;

    protected override IEnumerable<WindowExample> All =>
    [
        For<DailyPackUI>(Beginner),
        For<DailyPackUI>(Beginner, [1], static () => RecordWatchedVideos(10)),
        For<DailyPackUI>(MaxedOut, [1], MarkGiftsTaken),
        For<DailyPackUI>(MaxedOut, [2], MarkGiftsTaken),
        For<DailyPackUI>(Beginner, [3]),
        For<DailyPackUI>(Midway, [3]),
        For<DailyPackUI>(MaxedOut, [3], MarkPacksBought),
        For<DailyPackUI>(Beginner, [0]),
        For<DailyPackUI>(MaxedOut, [0], MarkPacksBought),
        For<StellarBank>(Beginner, [0]),
        For<StellarBank>(MaxedOut, [0], MarkGiftsTaken),
        For<StellarBank>(MaxedOut, [1], MarkPacksBought),
        For<VIPUI>(Beginner),
        For<VIPUI>(MaxedOut, given: static () => MsgDispatcher.SendMessage(MyGlobalEventType.Store_Bought, PrivilegeProductId)),
        For<ShopUI>(Midway, [SelectType.PaidPack]),
        For<ShopUI>(MaxedOut, [SelectType.PaidPack], MarkPacksBought),
    ];

    // Sets the counters as if the player had taken and bought packs. Real packs would open windows with rewards, which would cover this one.
    private static void MarkGiftsTaken()
    {
        // The five videos are recorded before the step reward is received, so that the progress is
        // there when it is claimed.
        RecordWatchedVideos(5);
        DailyPackControl.I.ReceiveStepRwd(1);
        SetDailyData(
            ("DailyPackFreeCount1", 1), ("EachPackGetLimitCount_1", 1), ("EachPackGetLimitCount_2", 0),
            ("ADWeekPackHeapCount111", 3), ("ADWeekPackLeftTimes11", 0), ("EachPackGetLimitCount_12", 0));
    }

    /// <summary>
    /// Passes the count twice, as both values of the event.
    /// </summary>
    private static void RecordWatchedVideos(int count) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Watch, count, count);

    private static void MarkPacksBought()
    {
        SetDailyData(("EachPackGetLimitCount_21", 0), ("EachPackGetLimitCount_22", 1), ("EachPackGetLimitCount_23", 1));
        // AddData adds to the stored total while SetData replaces it, so a second call without a
        // reset would bring 450 to 900. The USA total gets 45000, a hundred times as much.
        PlayDataControl.I.AddData(StrConst.PurchaseCount, 450);
        PlayDataControl.I.AddData(StrConst.PurchaseCountUSA, 45000);
        DailyPackControl.I.ReceiveStepRwd(11);
        DailyPackControl.I.RecordPurchaseDay();
    }

    /// <summary>
    /// Writes the pairs in the order given, so the last value counts if a key comes twice.
    /// </summary>
    private static void SetDailyData(params (string Key, int Value)[] values)
        => Array.ForEach(values, static value => DailyDataControl.I.SetData(value.Key, value.Value));
}
