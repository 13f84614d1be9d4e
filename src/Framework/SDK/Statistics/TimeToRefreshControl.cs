namespace CommonGameModule.Statistics;

/// <summary>Tells features once a second what is due at an hour of the day, and how long it is until then. Schedules end with the game.</summary>
public sealed class TimeToRefreshControl : Component
{
    private readonly List<RefreshData> schedules = [];
    private float timer;

    public static TimeToRefreshControl I => PersistentComponent<TimeToRefreshControl>.Instance;

    /// <summary>The present time in milliseconds: that of the server, if there is one and players run the build.</summary>
    public static long GetTimestamp() => (GlobalData.IsReleaseVersion ? GetServerTimestamp() : null) ?? TimeHelper.ToTimestampLong(Time.LocalNow);

    /// <summary>None while the server's time is not known.</summary>
    public static long? GetServerTimestamp() => SDKToolManager.Instance.GetServerTimeByServerTimeZone() is > 0 and var time ? time : null;

    /// <param name="hour">Of the day.</param>
    /// <param name="lastRefreshTimestamp">When it was last due; 0 for never.</param>
    /// <param name="refresh">Is told that it is due, and when it should have been.</param>
    /// <param name="countdown">Is told every second how long it is until then.</param>
    public void AddRefreshHandle(int hour, long lastRefreshTimestamp, RefreshDelegate? refresh, RefreshDelegate? countdown, int intervalSeconds)
        => Open(hour, lastRefreshTimestamp, intervalSeconds).Add(refresh, countdown, args: null);

    /// <inheritdoc cref="AddRefreshHandle"/>
    public void AddRefreshHandleV2(int hour, long lastRefreshTimestamp, RefreshDelegateV2? refresh, RefreshDelegateV2? countdown, int intervalSeconds, object[]? args)
        => Open(hour, lastRefreshTimestamp, intervalSeconds).Add(refresh, countdown, args);

    /// <summary>Takes the callbacks from everything that is due at that hour.</summary>
    public void RemoveRefreshHandle(int hour, RefreshDelegate? refresh, RefreshDelegate? countdown)
    {
        foreach (var schedule in schedules)
            if (schedule.Hour == hour)
                schedule.Remove(refresh, countdown);
        DropIdle();
    }

    /// <param name="args">If given, everything goes that was added with this very array.</param>
    public void RemoveRefreshHandleV2(int hour, long lastRefreshTimestamp, RefreshDelegateV2? refresh, RefreshDelegateV2? countdown, int intervalSeconds, object[]? args)
    {
        var schedule = Open(hour, lastRefreshTimestamp, intervalSeconds);
        if (args is null)
            schedule.Remove(refresh, countdown);
        else
            schedule.Remove(args);
        DropIdle();
    }

    protected override void OnCreated() => GameLife.Own(SceneObject);

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < 1)
            return;
        timer--;
        var now = TimeHelper.ToDateTime(GetTimestamp());
        for (var i = 0; i < schedules.Count; i++)
            schedules[i].Check(now);
    }

    private RefreshData Open(int hour, long lastRefreshTimestamp, int intervalSeconds)
    {
        var (time, interval) = (TimeHelper.ToDateTime(lastRefreshTimestamp), TimeSpan.FromSeconds(intervalSeconds));
        if (schedules.Find(schedule => schedule.Is(hour, time, interval)) is { } known)
            return known;
        var added = new RefreshData(hour, time, interval);
        schedules.Add(added);
        return added;
    }

    private void DropIdle() => schedules.RemoveAll(static schedule => schedule.IsIdle);
}
