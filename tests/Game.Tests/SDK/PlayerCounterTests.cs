/*
 * Checks the player counters, the messages and game events tied to them, and the daily refresh
 * that resets some of them. Storage has to be set up before GameStatisticsControl.OnInit, which
 * loads the saved records and makes Counters available. Refreshes and countdowns run while frames
 * pass, so tests move the device clock and then run frames before they look at results. What
 * handlers report is gathered in one list shared by a test's steps.
 */
using CommonGameModule;
using CommonGameModule.Statistics;

namespace Pavik.Game.Tests;

public sealed class PlayerCounterTests : IDisposable
{
    private const int CounterKey = 77;
    private const int SecondsPerDay = 86_400;

    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];

    public PlayerCounterTests() => SetUpStorage();

    private static GameStatisticsControl GameStatisticsControl => GameStatisticsControl.I;

    /// <summary>
    /// Not to be used before OnInit has run, since the table may still be null until then.
    /// </summary>
    private static StatisticsTable Counters => GameStatisticsControl.Counters!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void CounterMessagesCarryTheAmountOfChange()
    {
        StartStatistics();
        CommonMsgDispatcher.AddEventListener(StatisticsTable.GetMessageKey(CounterKey), args => recordedEvents.Add(string.Join(' ', args!)));
        Counters.AddEventCount(CounterKey, 7, 5);
        Assert.Equal((0, 5, 0), (Counters.GetEventCount(CounterKey), Counters.GetEventCount(CounterKey, 7), Counters.GetEventCount(CounterKey, 8)));
        Counters.SetEventCount(CounterKey, 9);
        Counters.SetEventCount(CounterKey, 7, 2);
        Counters.SetEventCount(CounterKey, 0);
        Counters.SetEventCount(CounterKey, 0);
        Counters.SetEventCount(CounterKey, 0, 9);
        // Setting 9 under an explicit sub key of 0 makes sub key 7 read 9 too, although it was
        // last set to 2.
        Assert.Equal((9, 9), (Counters.GetEventCount(CounterKey), Counters.GetEventCount(CounterKey, 7)));
        MsgDispatcher.SendMessage(GameStatisticsControl.SetCounterEvent, CounterKey, "12");
        MsgDispatcher.SendMessage(GameStatisticsControl.SetCounterEvent, CounterKey, "odd");
        // Here the value precedes the sub key, the reverse of SetEventCount: 3 is the value and 4
        // the sub key.
        MsgDispatcher.SendMessage(GameStatisticsControl.SetCounterEvent, CounterKey, 3, 4);
        // A message carries the change, then the sub key if one was given, then the counter. Going
        // from 5 to 2 gives "-3 7 77", setting 0 again still sends "0 77", and the text "odd"
        // sends nothing.
        Assert.Equal(["5 7 77", "9 77", "-3 7 77", "-9 77", "0 77", "9 0 77", "3 77", "3 4 77"], recordedEvents);
    }

    [Fact]
    public void GameValuesComeFromCountersOrRegisteredFunctions()
    {
        Assert.Equal(0, GameStatisticsControl.GameValue(CounterKey));
        StartStatistics();
        Counters.SetEventCount(CounterKey, 9);
        Counters.AddEventCount(CounterKey, 12, 5);
        Assert.Equal((9, 9), (GameStatisticsControl.GameValue(CounterKey), GameStatisticsControl.GameValue(CounterKey, 0)));
        // A sub key may be given as text. Two arguments fit no counter, so the result is 0 and one
        // error is logged.
        Assert.Equal((5, 0), (GameStatisticsControl.GameValue(CounterKey, "12"), GameStatisticsControl.GameValue(CounterKey, 1, 2)));
        Assert.Single(game.Errors);
        MsgDispatcher.SendMessage(GameStatisticsControl.RegisterCounterFunctionEvent, CounterKey, (Func<object[], long>)(static args => args.Length));
        GameStatisticsControl.RegisteredValueFunc(CounterKey, static _ => 99);
        // The result 2 is the argument count from the first function; the later registration,
        // which would give 99, does not replace it.
        Assert.Equal(2, GameStatisticsControl.GameValue(CounterKey, 1, 2));
        Assert.Equal(TimeHelper.ToTimestampLong(Time.LocalNow), GameStatisticsControl.GameValue(StatisticsEvent.Date));
    }

    [Theory]
    [InlineData("Item_ItemChange", new object[] { 5, -3L }, StatisticsEvent.ItemsConsume, 5, 3)]
    [InlineData("Item_ItemChange", new object[] { 5, 4L }, StatisticsEvent.ItemsGet, 5, 4)]
    [InlineData("ItemUI_ProductReward", new object[] { 6, 2, 8 }, StatisticsEvent.StoreBuyTimes, 8, 2)]
    [InlineData("ItemUI_ProductReward", new object[] { 6, 2 }, StatisticsEvent.BuyShopTimes, 6, 2)]
    [InlineData(GlobalEventType.AdsPlayCallBack, new object[] { true }, StatisticsEvent.TodayAD, 0, 1)]
    [InlineData(GlobalEventType.AdsPlayCallBack, new object[] { false }, StatisticsEvent.TodayAD, 0, 0)]
    [InlineData(GlobalEventType.ShowInterst, null, StatisticsEvent.AddUpInsertTimes, 0, 1)]
    public void GameEventsChangeTheirCounters(string name, object[]? args, int key, int sub, long expected)
    {
        StartStatistics();
        MsgDispatcher.SendMessage(name, args);
        // A negative item change counts as a positive amount consumed, so -3 gives 3. A third
        // value in a product reward selects the store counter and serves as its sub key; without
        // it, the first value is the sub key of the shop counter.
        Assert.Equal(expected, Counters.GetEventCount(key, sub));
    }

    [Fact]
    public void DailyCountersResetEachDayAndOtherCountersAreKept()
    {
        StartStatistics();
        CommonMsgDispatcher.SendMessage("CommonModule_Activity_Lunch", 4);
        Counters.SetEventCount(StatisticsEvent.TodayAD, 3);
        // The first daily refresh happens during these frames, and clears the 3 set just before.
        game.RunFrames(70);
        Assert.Equal((1, 0), (Counters.GetEventCount(StatisticsEvent.AddUpLoginDays), Counters.GetEventCount(StatisticsEvent.TodayAD)));
        DataManagerPool.Instance.SaveData();

        game.Restart();
        // The restarted game needs its storage set up again, since the constructor did this for
        // the first run alone.
        SetUpStorage();
        Runtime.Current.Device.UtcNow = Time.UtcNow.AddDays(2);
        StartStatistics();
        game.RunFrames(70);
        // The clock moved on by two days, yet the day counts rise by one, because days without a
        // login are not counted.
        Assert.Equal((2, 2, 2), (GetCount(StatisticsEvent.LoginTimes), GetCount(StatisticsEvent.AddUpLoginDays), GetCount(StatisticsEvent.LaunchLoginDays)));
        Assert.Equal(1, GameStatisticsControl.GameValue(StatisticsEvent.ActivityLaunchTimes, 4));

        static long GetCount(int key) => Counters.GetEventCount(key);
    }

    [Theory]
    [InlineData("""{"datas":[{"StatisticsEvent":77,"count":5}]}""", 5, 0)]
    [InlineData("damaged", 0, 1)]
    public void OldRecordsAreReadAndDamagedRecordsStartAtZero(string saved, long expected, int errors)
    {
        // Must be written before OnInit, which reads it. The old form has no sub key; a damaged
        // record logs one error, and the start callback still runs.
        FileCryptoHelper.SaveLocalDataFile("CommonGameModuleGameStatisticsManager", saved, isOfUser: true);
        var begun = 0;
        GameStatisticsControl.OnInit(() => begun++);
        Assert.Equal((expected, 1, errors), (Counters.GetEventCount(CounterKey), begun, game.Errors.Count));
    }

    [Theory]
    [InlineData(0, null, "05 00:00")]
    [InlineData(6, null, "04 06:00")]
    [InlineData(0, "2025-03-05 00:00", null)]
    [InlineData(6, "2025-03-04 06:00", null)]
    public void AMissedDailyRefreshRunsOnceAfterwards(int hour, string? last, string? expected)
    {
        Runtime.Current.Device.UtcNow += DateTime.Parse("2025-03-05 04:00") - Time.LocalNow;
        var left = 0L;
        RefreshDelegate refresh = time => recordedEvents.Add(TimeHelper.ToDateTime(time).ToString("dd HH:mm"));
        RefreshDelegate countdown = time => left = time;
        var schedules = TimeToRefreshControl.I;
        // At 04:00 on the 5th, the latest due time is 00:00 that day for hour 0, but 06:00 on the
        // 4th for hour 6. If the last refresh is already that time, nothing is made up for.
        schedules.AddRefreshHandle(hour, last is null ? 0 : TimeHelper.ToTimestampLong(DateTime.Parse(last)), refresh, countdown, SecondsPerDay);
        game.RunFrames(130);
        Assert.Equal(expected is null ? [] : [expected], recordedEvents);
        // The countdown is in milliseconds: 20 hours remain until midnight, or 2 until 06:00.
        // Rounding absorbs the time taken by the frames.
        Assert.Equal(hour == 0 ? 20 : 2, Math.Round(left / 3_600_000d));

        schedules.RemoveRefreshHandle(hour, refresh, countdown);
        // Cleared after the removal, so that any later countdown call would show as a value other
        // than 0.
        left = 0;
        game.RunFrames(70);
        Assert.Equal(0, left);
    }

    [Fact]
    public void RefreshHandlersReceiveAndAreRemovedByTheirArguments()
    {
        object[] mine = ["mine"];
        RefreshDelegateV2 tell = (_, args) => recordedEvents.Add(string.Join(' ', args));
        var schedules = TimeToRefreshControl.I;
        var today = TimeHelper.ToTimestampLong(Time.LocalNow.Date);
        schedules.AddRefreshHandleV2(0, today, tell, tell, SecondsPerDay, mine);
        schedules.AddRefreshHandleV2(0, today, tell, tell, SecondsPerDay, null);
        game.RunFrames(61);
        // Both handlers use the same delegate, so the argument array tells them apart. After the
        // removal, the one registered with null still reports, and gets an empty array, since
        // string.Join would throw on null.
        schedules.RemoveRefreshHandleV2(0, today, null, null, SecondsPerDay, mine);
        game.RunFrames(60);
        Assert.Equal(["mine", "", ""], recordedEvents);
    }

    /// <summary>
    /// The game name is set first, then the path is looked up, and the data manager starts last.
    /// </summary>
    private static void SetUpStorage()
    {
        AppSetting.MineGameName = "Pavik";
        GamePath.Instance.FindMineGamePath();
        DataManagerPool.Instance.OnInit();
    }

    private static void StartStatistics() => GameStatisticsControl.OnInit(null);
}
