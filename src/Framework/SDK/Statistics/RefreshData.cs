namespace CommonGameModule.Statistics;

/// <summary>A schedule for something that is due regularly at a certain hour of the day, such as once a day or once a week.</summary>
internal sealed class RefreshData(int hour, DateTime lastRefreshTime, TimeSpan interval)
{
    private readonly List<RefreshCall> refreshCallbacks = [];
    private readonly List<RefreshCall> countdownCallbacks = [];

    public int RefreshHour => hour;

    public bool HasNoCallbacks => refreshCallbacks.Count == 0 && countdownCallbacks.Count == 0;

    public bool Matches(int otherHour, DateTime otherTime, TimeSpan otherInterval)
        => (hour, lastRefreshTime, interval) == (otherHour, otherTime, otherInterval);

    public void AddCallbacks(Delegate? refresh, Delegate? countdown, object[]? args)
    {
        if (refresh is not null)
            refreshCallbacks.Add(new RefreshCall(refresh, args));
        if (countdown is not null)
            countdownCallbacks.Add(new RefreshCall(countdown, args));
    }

    public void RemoveCallbacks(Delegate? refresh, Delegate? countdown)
    {
        RemoveLast(refreshCallbacks, refresh);
        RemoveLast(countdownCallbacks, countdown);
    }

    public void RemoveCallbacks(object[] args)
    {
        refreshCallbacks.RemoveAll(call => call.CallbackArguments == args);
        countdownCallbacks.RemoveAll(call => call.CallbackArguments == args);
    }

    /// <summary>Calls back if the schedule is due, and with the time until it is due again. Several missed days count as one.</summary>
    public void InvokeCallbacks(DateTime now)
    {
        if (now - lastRefreshTime >= interval)
        {
            lastRefreshTime = now.Date.AddHours(hour);
            if (now < lastRefreshTime)
                lastRefreshTime = lastRefreshTime.AddDays(-1);
            InvokeAll(refreshCallbacks, TimeHelper.ToTimestampLong(lastRefreshTime));
        }

        InvokeAll(countdownCallbacks, (long)(lastRefreshTime + interval - now).TotalMilliseconds);
    }

    // A foreach would throw here if a callback adds or removes callbacks.
    private static void InvokeAll(List<RefreshCall> calls, long value)
    {
        for (var i = 0; i < calls.Count; i++)
            calls[i].Invoke(value);
    }

    private static void RemoveLast(List<RefreshCall> calls, Delegate? callback)
    {
        if (callback is null)
            return;
        var place = calls.LastIndexOf(new RefreshCall(callback));
        if (place >= 0)
            calls.RemoveAt(place);
    }
}
