using System.Collections;

namespace Proj_pavik;

/// <summary>Keeps the game's clock and all countdowns, and sends an event when a countdown ends.</summary>
public sealed class CountdownManager : Singleton<CountdownManager>
{
    private const int SecondsPerDay = 86_400;
    private const int SecondsPerWeek = 7 * SecondsPerDay;
    private const int SecondsPerHour = 3600;

    private readonly DayAndWeekResets periodResets = new();
    private CountdownRunTimeData data = new();
    private long currentTimeSeconds;
    private bool isLoaded;
    private bool isStarted;

    /// <summary>The game's clock: the player's local time, in seconds since 1970.</summary>
    public static long UnitTime => Instance.currentTimeSeconds;

    /// <summary>How many seconds the player has played since the last reset at four in the morning.</summary>
    public int OnlineTime { get; set; }

    /// <summary>Loads the countdowns. The player's progress must be loaded before, because it contains the time played today.</summary>
    public void OnInit(CountdownSaveData? saved, bool isNewSave)
    {
        RefreshTimeScale();
        periodResets.Listen();
        OnlineTime = PlayDataControl.I.GetData(StrConst.OnlineTime);
        data = new CountdownRunTimeData();
        foreach (var countdown in (saved?.userCDDataList ?? []).OfType<CDData>())
        {
            // A damaged save may hold a very low EndTime; the time that has passed since then would overflow.
            countdown.EndTime = Math.Max(0, countdown.EndTime);
            Add(countdown);
        }

        EnsureCountdown(MyGlobalEventType.CD_TimeRefreshZero, DateTools.GetNowZero(), SecondsPerDay);
        EnsureCountdown(MyGlobalEventType.CD_TimeRefreshFour, DateTools.GetNowZero(0, 4, 0, 0), SecondsPerDay);
        EnsureCountdown(MyGlobalEventType.CD_TimeRefreshMondayFour, GetNextRefreshIntegralDate(new TimerBase(1, 4, 0, 0)), SecondsPerWeek);
        if (isNewSave)
        {
            var endTime = currentTimeSeconds + ConfigMgr.Instance.constSettingConfig.UltimateBoxCD * SecondsPerHour;
            RegisterCDData(new CDData(MyGlobalEventType.CD_SupplyBoxTimerPrefix + nameof(SupplyType.Ultimate), endTime,
                MyGlobalEventType.CD_SupplyBoxTimer, [$"{(int)SupplyType.Ultimate}", $"{(int)RedDotType.Shop_SupplyBoxFree}"]));
        }

        isLoaded = true;
        if (isStarted)
            AddMissingResets();
    }

    public CountdownSaveData OnSave() => new() { userCDDataList = [.. data.UserCDDataList] };

    public void OnRelease() => periodResets.StopListening();

    /// <summary>Starts the clock. Countdowns that ran out while the game was closed end at once, so all features must be ready for their events.</summary>
    public void Start()
    {
        if (!isLoaded || isStarted)
            return;
        isStarted = true;
        AddMissingResets();
        CorrectFutureCountdowns();
        FinishDueCountdowns();
        periodResets.RefreshScreensIfPeriodChanged();
        UpdateManager.Instance.StartRoutine(TickEverySecond());
    }

    /// <summary>Sets the game's clock to that of the device, even if that was changed by the player.</summary>
    public void RefreshTimeScale() => currentTimeSeconds = DateTools.GetCurrentTotalSecond_Long();

    /// <summary>Corrects countdowns that began while the device's clock was ahead, and would end too late. Needs the time of the server.</summary>
    public void CorrectFutureCountdowns()
    {
        if (!isStarted || ServerControl.GetCorrectedLocalTime() is not { } now)
            return;
        // The device's clock may just have been corrected. With the time from before, countdowns could seem to be over.
        RefreshTimeScale();
        foreach (var countdown in data.UserCDDataList)
        {
            if (GetInterval(countdown) is > 0 and var interval)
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

    /// <summary>Returns when this time of the day, or of the week, comes next: tomorrow at the earliest, never today.</summary>
    public static long GetNextRefreshIntegralDate(TimerBase point)
    {
        var days = point.TimerWeek == 0 ? 1 : (point.TimerWeek + 6 - (int)DateTools.GetNowDate().DayOfWeek) % 7 + 1;
        return DateTools.GetNowZero(days, point.TimerHour, point.TimerMinute, point.TimerSecond);
    }

    /// <summary>Adds a countdown, unless one of the same name is running. If the time of the new one is already over, the running one ends at once.</summary>
    public void RegisterCDData(CDData countdown)
    {
        if (isStarted && currentTimeSeconds >= countdown.EndTime && data.Find(countdown.CDKey) is { } earlier)
            Finish(earlier);
        countdown.Length = Math.Max(0, countdown.EndTime - currentTimeSeconds);
        Add(countdown);
    }

    /// <summary>Removes a countdown without sending its event.</summary>
    public void RemoveCDData(string key)
    {
        if (data.Find(key) is { } countdown)
            data.Remove(countdown);
    }

    public bool CheckCDExist(string key) => data.Find(key) is not null;

    /// <summary>
    /// Returns the seconds left; 0 if there is no such countdown.
    /// If the countdown is over, all countdowns that are due end now, and their listeners are called; <see cref="PeekCountdownTime"/> avoids that.
    /// </summary>
    public long GetCountdownTime(string key)
    {
        if (data.Find(key) is not { } countdown)
            return 0;
        if (countdown.EndTime >= currentTimeSeconds)
            return countdown.EndTime - currentTimeSeconds;
        FinishDueCountdowns();
        return 0;
    }

    /// <summary>Returns the seconds left without ending any countdown; 0 if there is no such countdown.</summary>
    public long PeekCountdownTime(string key) => Math.Max(0, GetCountdownEndTime(key) - currentTimeSeconds);

    public long GetCountdownEndTime(string key) => data.Find(key)?.EndTime ?? 0;

    /// <summary>Shortens a countdown, or only tells whether that would end it now.</summary>
    /// <returns>True if there is no such countdown. Otherwise, with <paramref name="checkOnly"/>, whether the countdown would end; without, false.</returns>
    public bool AdvanceCDData(string key, int seconds, bool checkOnly)
    {
        if (data.Find(key) is not { } countdown)
            return true;
        if (checkOnly)
            return currentTimeSeconds + seconds >= countdown.EndTime;
        countdown.EndTime -= seconds;
        data.Sort();
        if (currentTimeSeconds >= countdown.EndTime)
            FinishDueCountdowns();
        return false;
    }

    public void SortCDDataList() => data.Sort();

    private static int GetInterval(CDData countdown)
        => countdown.CDType == CountdownType.CycleCD ? countdown.CircleInterval : TimerResets.GetIntervalSeconds(countdown.CDKey);

    private IEnumerator TickEverySecond()
    {
        RefreshTimeScale();
        var second = Wait.EveryRealSeconds(1);
        while (true)
        {
            yield return second;
            currentTimeSeconds++;
            OnlineTime++;
            PlayDataControl.I.SetData(StrConst.OnlineTime, OnlineTime);
            periodResets.RefreshScreensIfPeriodChanged();
            FinishDueCountdowns();
        }
    }

    private void EnsureCountdown(string name, long endTime, int interval)
    {
        if (!CheckCDExist(name))
            Add(new CDData(name, endTime, name, [], interval));
    }

    private void AddMissingResets()
    {
        foreach (var countdown in TimerResets.CreateMissingCountdowns(CheckCDExist))
            Add(countdown);
    }

    private void Add(CDData countdown)
    {
        if (countdown is not { CDKey.Length: > 0, MsgKey: not null } || countdown is { CDType: CountdownType.CycleCD, CircleInterval: <= 0 })
            CLog.Error($"The game ignores the countdown '{countdown.CDKey}', because it has no name, no event or no interval.");
        else if (!data.TryAdd(countdown))
            CLog.Error("添加了已经存在的倒计时" + countdown.CDKey);
    }

    // Listeners may add, remove and shorten countdowns, so this loops over a copy of the list.
    // A countdown that a listener adds ends a second later at the earliest; otherwise the loop might never end.
    private void FinishDueCountdowns()
    {
        if (!isStarted || data.UserCDDataList is not [var first, ..] || first.EndTime > currentTimeSeconds)
            return;
        foreach (var countdown in data.UserCDDataList.TakeWhile(one => one.EndTime <= currentTimeSeconds).ToArray())
            if (countdown.EndTime <= currentTimeSeconds && data.Find(countdown.CDKey) == countdown)
                Finish(countdown);
    }

    private void Finish(CDData countdown)
    {
        data.Remove(countdown);
        if (countdown.CDType == CountdownType.CycleCD)
        {
            // If the countdown should have ended several times by now, it still ends only once, and goes on until its next regular time.
            if (currentTimeSeconds >= countdown.EndTime)
                countdown.EndTime += ((currentTimeSeconds - countdown.EndTime) / countdown.CircleInterval + 1) * countdown.CircleInterval;
            data.TryAdd(countdown);
        }

        TimerResets.OnCountdownEnded(countdown.CDKey);
        AddMissingResets();
        try
        {
            MsgDispatcher.SendMessage(countdown.MsgKey, countdown.MsgValues);
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"A listener failed at the end of the countdown '{countdown.CDKey}'");
        }
    }
}
