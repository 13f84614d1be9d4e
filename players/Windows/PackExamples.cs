using Proj_pavik;
using Proj_pavik.UI.MainMenu;
using static Pavik.Players.SamplePlayer;

namespace Pavik.Players;

public sealed class PackExamples : WindowExamples
{
    private const int Privilege = 5;

    protected override IEnumerable<WindowExample> All =>
    [
        For<DailyPackUI>(New),
        For<DailyPackUI>(New, [1], static () => CountWatchedVideos(10)),
        For<DailyPackUI>(Owner, [1], TakeGifts),
        For<DailyPackUI>(Owner, [2], TakeGifts),
        For<DailyPackUI>(New, [3]),
        For<DailyPackUI>(Midway, [3]),
        For<DailyPackUI>(Owner, [3], Buy),
        For<DailyPackUI>(New, [0]),
        For<DailyPackUI>(Owner, [0], Buy),
        For<StellarBank>(New, [0]),
        For<StellarBank>(Owner, [0], TakeGifts),
        For<StellarBank>(Owner, [1], Buy),
        For<VIPUI>(New),
        For<VIPUI>(Owner, given: static () => MsgDispatcher.SendMessage(MyGlobalEventType.Store_Bought, Privilege)),
        For<ShopUI>(Midway, [SelectType.PaidPack]),
        For<ShopUI>(Owner, [SelectType.PaidPack], Buy),
    ];

    // Sets the counters as if the player had taken and bought packs. Real packs would open windows with rewards, which would cover this one.
    private static void TakeGifts()
    {
        CountWatchedVideos(5);
        DailyPackControl.I.ReceiveStepRwd(1);
        Set(
            ("DailyPackFreeCount1", 1), ("EachPackGetLimitCount_1", 1), ("EachPackGetLimitCount_2", 0),
            ("ADWeekPackHeapCount111", 3), ("ADWeekPackLeftTimes11", 0), ("EachPackGetLimitCount_12", 0));
    }

    private static void CountWatchedVideos(int count) => MsgDispatcher.SendMessage(MyGlobalEventType.UserData_PlayEvent, PlayEvent.A_AD_Watch, count, count);

    private static void Buy()
    {
        Set(("EachPackGetLimitCount_21", 0), ("EachPackGetLimitCount_22", 1), ("EachPackGetLimitCount_23", 1));
        PlayDataControl.I.AddData(StrConst.PurchaseCount, 450);
        PlayDataControl.I.AddData(StrConst.PurchaseCountUSA, 45000);
        DailyPackControl.I.ReceiveStepRwd(11);
        DailyPackControl.I.CountPurchaseDay();
    }

    private static void Set(params (string Key, int Value)[] values)
        => Array.ForEach(values, static value => DailyDataControl.I.SetData(value.Key, value.Value));
}
