namespace Ferrox;

/// <summary>All timers that follow the clock of <see cref="TimeModule"/>, and not the time of the frames.</summary>
internal sealed class ClockTimers
{
    private readonly Dictionary<int, ClockTimer> timers = [];
    private readonly List<ClockTimer> deadlines = [];

    public RepeatingClockTimers Seconds { get; } = new(millisecondsPerUnit: 1000, shortestTick: 1000);

    public RepeatingClockTimers Minutes { get; } = new(millisecondsPerUnit: 60_000, shortestTick: 60_000);

    /// <summary>Timers that are called whenever the clock has changed.</summary>
    public RepeatingClockTimers Milliseconds { get; } = new(millisecondsPerUnit: 1, shortestTick: 0);

    /// <param name="group">The group that counts the timer's repeated calls, if it has any.</param>
    public void Add(ClockTimer timer, RepeatingClockTimers group)
    {
        timers.Add(timer.Id, timer);
        if (timer.Complete is not null)
            deadlines.Add(timer);
        if (timer.IntervalCallback is not null)
            group.Add(timer);
    }

    public void Remove(int id)
    {
        if (timers.Remove(id, out var timer))
            timer.IsRemoved = true;
    }

    public void Run(double now)
    {
        CompleteDueTimers(now);
        Seconds.Run(now);
        Milliseconds.Run(now);
        Minutes.Run(now);
    }

    private void CompleteDueTimers(double now)
    {
        deadlines.RemoveAll(static timer => timer.IsRemoved);
        var end = deadlines.Count;
        for (var i = 0; i < end; i++)
        {
            var timer = deadlines[i];
            if (timer.IsRemoved || now < timer.Deadline)
                continue;

            Remove(timer.Id);
            TimerCall.InvokeSafely(timer.Complete!, timer.Id, static (callback, id) => callback(id));
        }
    }
}
