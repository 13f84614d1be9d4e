namespace CommonGameModule.Statistics;

/// <summary>Calls features when something is due at an hour of the day, such as a daily reset. Schedules end with the game.</summary>
public sealed class TimeToRefreshControl : Component
{
    private readonly List<RefreshData> schedules = [];
    private float timer;

    public static TimeToRefreshControl I => PersistentComponent<TimeToRefreshControl>.Instance;

    /// <summary>Returns the present time in milliseconds. In a build for players, this is the server's time if it is known.</summary>
    public static long GetTimestamp() => (GlobalData.IsReleaseVersion ? GetServerTimestamp() : null) ?? TimeHelper.ToTimestampLong(Time.LocalNow);

    /// <summary>Returns the server's time; null as long as it is not known.</summary>
    public static long? GetServerTimestamp()
    {
        var time = SDKToolManager.Instance.GetServerTimeByServerTimeZone();
        return time > 0 ? time : null;
    }

    /// <param name="hour">The hour of the day.</param>
    /// <param name="lastRefreshTimestamp">When the schedule was last due; 0 if it never was.</param>
    /// <param name="refresh">Called when the schedule is due, with the time when it should have been due.</param>
    /// <param name="countdown">Called every second with the time until it is due.</param>
    public void AddRefreshHandle(int hour, long lastRefreshTimestamp, RefreshDelegate? refresh, RefreshDelegate? countdown, int intervalSeconds)
        => GetOrAddSchedule(hour, lastRefreshTimestamp, intervalSeconds).AddCallbacks(refresh, countdown, args: null);

    /// <inheritdoc cref="AddRefreshHandle"/>
    public void AddRefreshHandleV2(
        int hour, long lastRefreshTimestamp, RefreshDelegateV2? refresh, RefreshDelegateV2? countdown, int intervalSeconds, object[]? args)
        => GetOrAddSchedule(hour, lastRefreshTimestamp, intervalSeconds).AddCallbacks(refresh, countdown, args);

    /// <summary>Removes the callbacks from all schedules with this hour.</summary>
    public void RemoveRefreshHandle(int hour, RefreshDelegate? refresh, RefreshDelegate? countdown)
    {
        foreach (var schedule in schedules)
            if (schedule.RefreshHour == hour)
                schedule.RemoveCallbacks(refresh, countdown);
        RemoveIdleSchedules();
    }

    /// <param name="args">If given, all callbacks are removed that were added with this array.</param>
    public void RemoveRefreshHandleV2(
        int hour, long lastRefreshTimestamp, RefreshDelegateV2? refresh, RefreshDelegateV2? countdown, int intervalSeconds, object[]? args)
    {
        var schedule = GetOrAddSchedule(hour, lastRefreshTimestamp, intervalSeconds);
        if (args is null)
            schedule.RemoveCallbacks(refresh, countdown);
        else
            schedule.RemoveCallbacks(args);
        RemoveIdleSchedules();
    }

    protected override void OnCreated() => GameLifetime.DestroyAtEnd(SceneObject);

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < 1)
            return;
        timer--;
        var now = TimeHelper.ToDateTime(GetTimestamp());
        for (var i = 0; i < schedules.Count; i++)
            schedules[i].InvokeCallbacks(now);
    }

    private RefreshData GetOrAddSchedule(int hour, long lastRefreshTimestamp, int intervalSeconds)
    {
        var time = TimeHelper.ToDateTime(lastRefreshTimestamp);
        var interval = TimeSpan.FromSeconds(intervalSeconds);
        if (schedules.Find(schedule => schedule.Matches(hour, time, interval)) is { } known)
            return known;
        var added = new RefreshData(hour, time, interval);
        schedules.Add(added);
        return added;
    }

    private void RemoveIdleSchedules() => schedules.RemoveAll(static schedule => schedule.HasNoCallbacks);
}
