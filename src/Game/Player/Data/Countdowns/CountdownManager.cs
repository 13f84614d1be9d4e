using System.Collections;

namespace Proj_pavik;

/// <summary>Everything that is due at some time: it keeps the game's clock and tells of each countdown that ends.</summary>
public sealed class CountdownManager : Singleton<CountdownManager>
{
    private const int Day = 86_400;
    private const int Week = 7 * Day;
    private const int Hour = 3600;

    private readonly TimeRefreshes refreshes = new();
    private CountdownRunTimeData data = new();
    private long unitTime;
    private bool isLoaded;
    private bool isStarted;

    /// <summary>The game's clock: the seconds that a clock on the wall has shown since 1970.</summary>
    public static long UnitTime => Instance.unitTime;

    /// <summary>Seconds played since the day's reset.</summary>
    public int OnlineTime { get; set; }

    /// <summary>The player's progress must be there already.</summary>
    public void OnInit(CountdownSaveData? saved, bool isNewSave)
    {
        RefreshTimeScale();
        refreshes.Listen();
        OnlineTime = PlayDataControl.I.GetData(StrConst.OnlineTime);
        data = new CountdownRunTimeData();
        foreach (var countdown in (saved?.userCDDataList ?? []).OfType<CDData>())
        {
            // The time since then must have room in a number.
            countdown.EndTime = Math.Max(0, countdown.EndTime);
            Add(countdown);
        }

        EnsureRefresh(MyGlobalEventType.CD_TimeRefreshZero, DateTools.GetNowZero(), Day);
        EnsureRefresh(MyGlobalEventType.CD_TimeRefreshFour, DateTools.GetNowZero(0, 4, 0, 0), Day);
        EnsureRefresh(MyGlobalEventType.CD_TimeRefreshMondayFour, GetNextRefreshIntegralDate(new TimerBase(1, 4, 0, 0)), Week);
        if (isNewSave)
            RegisterCDData(new CDData(MyGlobalEventType.CD_SupplyBoxTimerPrefix + nameof(SupplyType.Ultimate), unitTime + ConfigMgr.Instance.constSettingConfig.UltimateBoxCD * Hour,
                MyGlobalEventType.CD_SupplyBoxTimer, [$"{(int)SupplyType.Ultimate}", $"{(int)RedDotType.Shop_SupplyBoxFree}"]));
        isLoaded = true;
        if (isStarted)
            PlanResets();
    }

    public CountdownSaveData OnSave() => new() { userCDDataList = [.. data.UserCDDataList] };

    public void OnRelease() => refreshes.StopListening();

    /// <summary>From here on countdowns end, those first that ended while nobody played. All features must be ready to hear of it.</summary>
    public void Start()
    {
        if (!isLoaded || isStarted)
            return;
        isStarted = true;
        PlanResets();
        ReturnFromFuture();
        FinishDue();
        refreshes.ShowTurn();
        UpdateManager.Instance.StartRoutine(CountSeconds());
    }

    /// <summary>The clock follows the device, wherever that has been set to.</summary>
    public void RefreshTimeScale() => unitTime = DateTools.GetCurrentTotalSecond_Long();

    /// <summary>Once the server has told the time: what a clock that was ahead has put off ends when it regularly does next, or lasts as long as at first.</summary>
    public void ReturnFromFuture()
    {
        if (!isStarted || ServerControl.GetLatestTimeLocal() is not { } now)
            return;
        // The device's clock may just have been set right, and nothing may seem due by the old one.
        RefreshTimeScale();
        foreach (var countdown in data.UserCDDataList)
        {
            if (IntervalOf(countdown) is > 0 and var interval)
            {
                if (countdown.EndTime - now > interval)
                    countdown.EndTime = now + 1 + (countdown.EndTime - now - 1) % interval;
            }
            else if (countdown.Length > 0)
            {
                countdown.EndTime = Math.Min(countdown.EndTime, now + countdown.Length);
            }
        }

        data.Sort();
    }

    /// <summary>When the point of the day or week comes next; never today.</summary>
    public static long GetNextRefreshIntegralDate(TimerBase point)
    {
        var days = point.TimerWeek == 0 ? 1 : (point.TimerWeek + 6 - (int)DateTools.GetNowDate().DayOfWeek) % 7 + 1;
        return DateTools.GetNowZero(days, point.TimerHour, point.TimerMinute, point.TimerSecond);
    }

    /// <summary>A countdown of that name goes on, and the new one is dropped; unless the new one is over already, which ends the old one.</summary>
    public void RegisterCDData(CDData countdown)
    {
        if (isStarted && unitTime >= countdown.EndTime && data.Find(countdown.CDKey) is { } earlier)
            Finish(earlier);
        countdown.Length = Math.Max(0, countdown.EndTime - unitTime);
        Add(countdown);
    }

    /// <summary>Tells nobody.</summary>
    public void RemoveCDData(string key)
    {
        if (data.Find(key) is { } countdown)
            data.Remove(countdown);
    }

    public bool CheckCDExist(string key) => data.Find(key) is not null;

    /// <summary>The seconds left; 0 when there is no such countdown. One that is over ends now, and all others with it: whoever is in the midst of something asks <see cref="PeekCountdownTime"/>.</summary>
    public long GetCountdownTime(string key)
    {
        if (data.Find(key) is not { } countdown)
            return 0;
        if (countdown.EndTime >= unitTime)
            return countdown.EndTime - unitTime;
        FinishDue();
        return 0;
    }

    /// <summary>The same, but ends nothing.</summary>
    public long PeekCountdownTime(string key) => Math.Max(0, GetCountdownEndTime(key) - unitTime);

    public long GetCountdownEndTime(string key) => data.Find(key)?.EndTime ?? 0;

    /// <summary>Lets it end so much earlier, or only says whether that would end it now.</summary>
    /// <returns>Also true when there is no such countdown.</returns>
    public bool AdvanceCDData(string key, int seconds, bool checkOnly)
    {
        if (data.Find(key) is not { } countdown)
            return true;
        if (checkOnly)
            return unitTime + seconds >= countdown.EndTime;
        countdown.EndTime -= seconds;
        data.Sort();
        if (unitTime >= countdown.EndTime)
            FinishDue();
        return false;
    }

    public void SortCDDataList() => data.Sort();

    private static int IntervalOf(CDData countdown) => countdown.CDType == CountdownType.CycleCD ? countdown.CircleInterval : TimerResets.IntervalOf(countdown.CDKey);

    private IEnumerator CountSeconds()
    {
        RefreshTimeScale();
        var second = Wait.EveryRealSeconds(1);
        while (true)
        {
            yield return second;
            unitTime++;
            OnlineTime++;
            PlayDataControl.I.SetData(StrConst.OnlineTime, OnlineTime);
            refreshes.ShowTurn();
            FinishDue();
        }
    }

    private void EnsureRefresh(string name, long endTime, int interval)
    {
        if (!CheckCDExist(name))
            Add(new CDData(name, endTime, name, [], interval));
    }

    private void PlanResets()
    {
        foreach (var countdown in TimerResets.Missing(CheckCDExist))
            Add(countdown);
    }

    private void Add(CDData countdown)
    {
        if (countdown is not { CDKey.Length: > 0, MsgKey: not null } || countdown is { CDType: CountdownType.CycleCD, CircleInterval: <= 0 })
            CLog.Error($"The countdown '{countdown.CDKey}' is left out: it has no name, no event or no interval.");
        else if (!data.TryAdd(countdown))
            CLog.Error("添加了已经存在的倒计时" + countdown.CDKey);
    }

    // Whoever hears of an end may add, remove and speed up others; what is added here and over already waits for the next second, or it could go on for ever.
    private void FinishDue()
    {
        if (!isStarted || data.UserCDDataList is not [var first, ..] || first.EndTime > unitTime)
            return;
        foreach (var countdown in data.UserCDDataList.TakeWhile(one => one.EndTime <= unitTime).ToArray())
            if (countdown.EndTime <= unitTime && data.Find(countdown.CDKey) == countdown)
                Finish(countdown);
    }

    private void Finish(CDData countdown)
    {
        data.Remove(countdown);
        if (countdown.CDType == CountdownType.CycleCD)
        {
            // All ends that were missed count as one.
            if (unitTime >= countdown.EndTime)
                countdown.EndTime += ((unitTime - countdown.EndTime) / countdown.CircleInterval + 1) * countdown.CircleInterval;
            data.TryAdd(countdown);
        }

        TimerResets.OnEnd(countdown.CDKey);
        PlanResets();
        try
        {
            MsgDispatcher.SendMessage(countdown.MsgKey, countdown.MsgValues);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"the end of the countdown '{countdown.CDKey}'");
        }
    }
}
