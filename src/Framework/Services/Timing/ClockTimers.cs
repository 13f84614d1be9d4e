namespace Ferrox;

/// <summary>All timers that follow the clock of <see cref="TimeModule"/>, and not the time of the frames.</summary>
internal sealed class ClockTimers
{
    private readonly Dictionary<int, ClockTimer> timers = [];
    private readonly List<ClockTimer> deadlineTimers = [];

    public RepeatingClockTimers SecondTimers { get; } = new(millisecondsPerUnit: 1000, shortestTick: 1000);

    public RepeatingClockTimers MinuteTimers { get; } = new(millisecondsPerUnit: 60_000, shortestTick: 60_000);

    /// <summary>Timers that are called whenever the clock has changed.</summary>
    public RepeatingClockTimers MillisecondTimers { get; } = new(millisecondsPerUnit: 1, shortestTick: 0);

    /// <param name="group">The group that counts the timer's repeated calls, if it has any.</param>
    public void Add(ClockTimer timer, RepeatingClockTimers group)
    {
        timers.Add(timer.Id, timer);
        if (timer.CompleteCallback is not null)
            deadlineTimers.Add(timer);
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
        SecondTimers.Run(now);
        MillisecondTimers.Run(now);
        MinuteTimers.Run(now);
    }

    private void CompleteDueTimers(double now)
    {
        deadlineTimers.RemoveAll(static timer => timer.IsRemoved);
        var end = deadlineTimers.Count;
        for (var i = 0; i < end; i++)
        {
            var timer = deadlineTimers[i];
            if (timer.IsRemoved || now < timer.Deadline)
                continue;

            Remove(timer.Id);
            TimerCall.InvokeSafely(timer.CompleteCallback!, timer.Id, static (callback, id) => callback(id));
        }
    }
}
