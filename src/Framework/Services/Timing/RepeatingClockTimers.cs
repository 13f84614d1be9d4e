namespace Ferrox;

/// <summary>The timers with repeated calls that count the same unit: seconds, minutes or milliseconds.</summary>
internal sealed class RepeatingClockTimers(int millisecondsPerUnit, int shortestTick)
{
    private readonly List<ClockTimer> timers = [];
    private double lastTickTime;

    public bool IsEmpty => timers.TrueForAll(static timer => timer.IsRemoved);

    public void Add(ClockTimer timer) => timers.Add(timer);

    /// <summary>Sets the time from which the next tick counts.</summary>
    public void SetLastTickTime(double time) => lastTickTime = time;

    public void Run(double now)
    {
        // If the clock was set back, the timers must not wait until it shows the old time again.
        lastTickTime = Math.Min(lastTickTime, now);
        var passed = now - lastTickTime;
        if (passed == 0 || passed < shortestTick)
            return;
        lastTickTime = now;
        timers.RemoveAll(static timer => timer.IsRemoved);
        var end = timers.Count;
        for (var i = 0; i < end; i++)
            timers[i].Advance((float)(passed / millisecondsPerUnit), now, millisecondsPerUnit);
    }
}
