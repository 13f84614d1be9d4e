/*
 * Keeps part of a shared StatisticsTable current on the device itself. Event listeners raise
 * totals and item counters as messages arrive, Update runs a one-second step that announces clock
 * changes and copies the online time, and a daily handle clears the Today counters.
 * GameStatisticsControl creates the object, registers Update as a frame handler and, after each
 * load, calls OnCountersLoaded before it registers ValueFuncs. The daily handle is added only at
 * the first load, because OnDailyRefresh writes into the loaded data.
 */
namespace CommonGameModule.Statistics;

/// <summary>Counts some things automatically, and resets the daily counters, without a server.</summary>
internal sealed class GameStatisticsOffNetStrategy
{
    private const int SecondsPerDay = 86_400;
    private const int MillisecondsPerSecond = 1000;

    /// <summary>
    /// None of these keys is in ValueFuncs, so the set event of GameStatisticsControl can still
    /// write them between resets.
    /// </summary>
    private static readonly int[] DailyCounterKeys =
    [
        StatisticsEvent.TodayInsert, StatisticsEvent.TodayAD, StatisticsEvent.TodayItemsConsume, StatisticsEvent.TodayItemsGet,
        StatisticsEvent.TodayArrChapter, StatisticsEvent.TodayOnlineTime,
    ];

    private readonly StatisticsTable counters;
    private GameStatisticsJsonData? statisticsData;
    /// <summary>
    /// Starts as hour 0, Sunday, day 0. No date has day 0, so the first check announces the day of
    /// the month.
    /// </summary>
    private (int Hour, DayOfWeek Weekday, int Day) notifiedTime;
    private float timer;

    /// <summary>
    /// The listeners work from here on, even before the counters are loaded, and this class does
    /// not remove them. A second instance on the same table would count each event twice.
    /// </summary>
    public GameStatisticsOffNetStrategy(StatisticsTable counters)
    {
        this.counters = counters;
        ValueFuncs = CreateValueFuncs();
        MsgDispatcher.AddEventListener(GlobalEventType.ShowInterst, _ => IncrementCounters(StatisticsEvent.AddUpInsertTimes, StatisticsEvent.TodayInsert));
        MsgDispatcher.AddEventListener(GlobalEventType.AdsPlayCallBack, OnVideoWatched);
        MsgDispatcher.AddEventListener("Item_ItemChange", OnItemChanged);
        MsgDispatcher.AddEventListener("ItemUI_ProductReset", OnProductReset);
        MsgDispatcher.AddEventListener("ItemUI_ProductReward", OnProductReward);
        CommonMsgDispatcher.AddEventListener("CommonModule_Activity_Lunch", OnActivityLaunched);
    }

    /// <summary>The functions of the counters that are calculated, or that only this class may change.</summary>
    public IReadOnlyDictionary<int, Func<object[], long>> ValueFuncs { get; }

    private static long Timestamp => TimeToRefreshControl.GetTimestamp();

    private static DateTime Date => TimeHelper.ToDateTime(Timestamp);

    private static int OnlineSeconds => SDKToolManager.Instance.GetDurationTimeStatic();

    /// <summary>Called when the player's counters were loaded. If this happens again, the later ones are used.</summary>
    public void OnCountersLoaded(GameStatisticsJsonData loaded)
    {
        var isFirst = statisticsData is null;
        statisticsData = loaded;
        // The online time comes from the SDK and replaces the loaded value; it is not added to it.
        counters.SetEventCount(StatisticsEvent.AddUpOnlineTime, OnlineSeconds);
        counters.AddEventCount(StatisticsEvent.LoginTimes, 1);
        // A second handle would count the same day twice. OnDailyRefresh reads the field, so after
        // another load it works on the newer data.
        if (isFirst)
            TimeToRefreshControl.I.AddRefreshHandle(0, statisticsData.lastRefreshTimeStamp, OnDailyRefresh, null, SecondsPerDay);
    }

    /// <summary>To be called once in each frame.</summary>
    public void Update()
    {
        timer += Time.Delta;
        if (timer < 1)
            return;
        // Subtracting 1 keeps the fraction: 0.9 + 0.3 gives 1.2, and 0.2 is carried over. After a
        // long frame, the rest is worked off in one step per frame.
        timer--;
        CommonMsgDispatcher.SendMessageGetKey(StatisticsTable.GetMessageKey(StatisticsEvent.Date), MillisecondsPerSecond);
        NotifyTimeChanges();
        if (counters.GetEventCount(StatisticsEvent.AddUpOnlineTime) != OnlineSeconds)
            counters.SetEventCount(StatisticsEvent.AddUpOnlineTime, OnlineSeconds);
    }

    /// <summary>
    /// The readers only return stored counts, but they are needed: GameStatisticsControl ignores
    /// set events for a key that has a function.
    /// </summary>
    private Dictionary<int, Func<object[], long>> CreateValueFuncs() => new()
    {
        [StatisticsEvent.Date] = static _ => Timestamp,
        [StatisticsEvent.HourInDaily] = static _ => Date.Hour,
        [StatisticsEvent.DayInWeekly] = static _ => (int)Date.DayOfWeek,
        [StatisticsEvent.DayInMonthly] = static _ => Date.Day,
        [StatisticsEvent.Chapter] = CreateTotalReader(StatisticsEvent.Chapter),
        [StatisticsEvent.Lv] = CreateTotalReader(StatisticsEvent.Lv),
        [StatisticsEvent.AddUpLoginDays] = CreateTotalReader(StatisticsEvent.AddUpLoginDays),
        [StatisticsEvent.LaunchLoginDays] = CreateTotalReader(StatisticsEvent.LaunchLoginDays),
        [StatisticsEvent.AddUpOnlineTime] = CreateTotalReader(StatisticsEvent.AddUpOnlineTime),
        [StatisticsEvent.AddUpRecharge] = CreateTotalReader(StatisticsEvent.AddUpRecharge),
        [StatisticsEvent.AddUpADTimes] = CreateTotalReader(StatisticsEvent.AddUpADTimes),
        [StatisticsEvent.AddUpInsertTimes] = CreateTotalReader(StatisticsEvent.AddUpInsertTimes),
        [StatisticsEvent.LoginTimes] = CreateTotalReader(StatisticsEvent.LoginTimes),
        [StatisticsEvent.ItemsGet] = CreateItemReader(StatisticsEvent.ItemsGet),
        [StatisticsEvent.ItemsConsume] = CreateItemReader(StatisticsEvent.ItemsConsume),
        [StatisticsEvent.ActivityLaunchTimes] = CreateItemReader(StatisticsEvent.ActivityLaunchTimes),
        [StatisticsEvent.LaterWarmUpMinute] = CreateItemReader(StatisticsEvent.LaterWarmUpMinute),
        [StatisticsEvent.BeforeUnlockMinute] = CreateItemReader(StatisticsEvent.BeforeUnlockMinute),
    };

    private Func<object[], long> CreateTotalReader(int key) => _ => counters.GetEventCount(key);

    /// <summary>
    /// Only an int as the first argument selects an item; a number in a string gives the total.
    /// Here 0 is passed on as an item number, while GameValue without a function takes it as the
    /// total.
    /// </summary>
    private Func<object[], long> CreateItemReader(int key) => args => args is [int sub, ..] ? counters.GetEventCount(key, sub) : counters.GetEventCount(key);

    /// <summary>
    /// These values are calculated from the clock, so no write to the table marks their change.
    /// Each is announced only when it differs from the last check.
    /// </summary>
    private void NotifyTimeChanges()
    {
        var before = notifiedTime;
        var now = Date;
        notifiedTime = (now.Hour, now.DayOfWeek, now.Day);
        if (before.Hour != notifiedTime.Hour)
            NotifyChanged(StatisticsEvent.HourInDaily);
        if (before.Weekday != notifiedTime.Weekday)
            NotifyChanged(StatisticsEvent.DayInWeekly);
        if (before.Day != notifiedTime.Day)
            NotifyChanged(StatisticsEvent.DayInMonthly);

        static void NotifyChanged(int key) => CommonMsgDispatcher.SendMessageGetKey(StatisticsTable.GetMessageKey(key));
    }

    private void OnDailyRefresh(long time)
    {
        // Saved with the counters, so that the next run's schedule continues from this refresh.
        statisticsData!.lastRefreshTimeStamp = time;
        counters.AddEventCount(StatisticsEvent.AddUpLoginDays, 1);
        foreach (var key in DailyCounterKeys)
            counters.SetEventCount(key, 0);
        // Integer division counts full 24-hour periods, not calendar days: 129,600,000 ms are
        // 129,600 s, which gives 1.
        counters.SetEventCount(StatisticsEvent.LaunchLoginDays, (Timestamp - statisticsData.firstStartTimeStamp) / MillisecondsPerSecond / SecondsPerDay);
    }

    private void IncrementCounters(params ReadOnlySpan<int> keys)
    {
        foreach (var key in keys)
            counters.AddEventCount(key, 1);
    }

    private void OnVideoWatched(object?[]? args)
    {
        if (args is [true, ..])
            IncrementCounters(StatisticsEvent.AddUpADTimes, StatisticsEvent.TodayAD);
    }

    private void OnItemChanged(object?[]? args)
    {
        // The change must be a long, since the pattern does not convert an int. Item 7 with -3
        // adds 3 to ItemsConsume for item 7.
        if (args is [int item, long change, ..])
            counters.AddEventCount(change < 0 ? StatisticsEvent.ItemsConsume : StatisticsEvent.ItemsGet, item, Math.Abs(change));
    }

    private void OnProductReset(object?[]? args)
    {
        if (args is [int product, ..])
            counters.SetEventCount(StatisticsEvent.ShopRefreshADTimes, product, 0);
    }

    /// <summary>
    /// The two patterns are checked separately, so a message without a store still counts the
    /// product. With 12, 2, 3, store 3 and product 12 each gain 2, and then the ShopRefreshADTimes
    /// of product 12 becomes 0.
    /// </summary>
    private void OnProductReward(object?[]? args)
    {
        if (args is [_, int amount, int store, ..])
            counters.AddEventCount(StatisticsEvent.StoreBuyTimes, store, amount);
        if (args is [int product, int bought, ..])
            counters.AddEventCount(StatisticsEvent.BuyShopTimes, product, bought);
        OnProductReset(args);
    }

    private void OnActivityLaunched(object?[]? args)
    {
        if (args is [int activity, ..])
            counters.AddEventCount(StatisticsEvent.ActivityLaunchTimes, activity, 1);
    }
}
