namespace Ferrox;

/// <summary>The repeated calls that count one unit of the clock: seconds, minutes or milliseconds.</summary>
internal sealed class ClockTicks(int millisecondsPerUnit, int shortestTick)
{
    private readonly List<ClockTimer> timers = [];
    private double lastTick;

    public bool IsEmpty => timers.TrueForAll(static timer => timer.IsRemoved);

    public void Add(ClockTimer timer) => timers.Add(timer);

    /// <summary>The next tick counts the time since then.</summary>
    public void CountFrom(double time) => lastTick = time;

    public void Run(double now)
    {
        // A clock that was set back must not keep everybody waiting until the old time comes again.
        lastTick = Math.Min(lastTick, now);
        var passed = now - lastTick;
        if (passed == 0 || passed < shortestTick)
            return;
        lastTick = now;
        timers.RemoveAll(static timer => timer.IsRemoved);
        var end = timers.Count;
        for (var i = 0; i < end; i++)
            timers[i].Count((float)(passed / millisecondsPerUnit), now, millisecondsPerUnit);
    }
}
