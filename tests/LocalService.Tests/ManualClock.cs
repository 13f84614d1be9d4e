namespace Pavik.LocalService.Tests;

/// <summary>A clock that stands still until a test moves it, and its timers with it.</summary>
internal sealed class ManualClock : TimeProvider
{
    private readonly Lock accessLock = new();
    private readonly List<ManualTimer> timers = [];
    private DateTimeOffset now = DateTimeOffset.UtcNow;
    private TaskCompletionSource? nextReading;

    /// <summary>The time until the next timer rings; null if none runs.</summary>
    public TimeSpan? TimeUntilNextTimer
    {
        get
        {
            lock (accessLock)
            {
                var next = timers.Min(static timer => timer.DueTime);
                return next < DateTimeOffset.MaxValue ? next - now : null;
            }
        }
    }

    /// <summary>Returns a task that ends when the service next reads the clock, and so knows the present time.</summary>
    public Task WaitForNextReading()
    {
        lock (accessLock)
            return (nextReading ??= new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously)).Task;
    }

    public override DateTimeOffset GetUtcNow()
    {
        lock (accessLock)
        {
            nextReading?.SetResult();
            nextReading = null;
            return now;
        }
    }

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new ManualTimer(this, () => callback(state));
        timer.Change(dueTime, period);
        lock (accessLock)
            timers.Add(timer);
        return timer;
    }

    /// <summary>Moves the clock, in steps so small that the timers ring in their order.</summary>
    public void Advance(double seconds)
    {
        for (var end = GetUtcNow().AddSeconds(seconds); GetUtcNow() < end;)
        {
            ManualTimer[] due;
            lock (accessLock)
            {
                var next = now.AddMilliseconds(50);
                now = next < end ? next : end;
                due = [.. timers.Where(timer => timer.DueTime <= now)];
            }

            foreach (var timer in due)
                timer.Fire();
        }
    }

    private sealed class ManualTimer(ManualClock clock, Action ring) : ITimer
    {
        private TimeSpan period;

        public DateTimeOffset DueTime { get; private set; } = DateTimeOffset.MaxValue;

        public bool Change(TimeSpan dueTime, TimeSpan newPeriod)
        {
            period = newPeriod;
            DueTime = dueTime < TimeSpan.Zero ? DateTimeOffset.MaxValue : clock.GetUtcNow() + dueTime;
            return true;
        }

        public void Fire()
        {
            Change(period, period);
            ring();
        }

        public void Dispose() => DueTime = DateTimeOffset.MaxValue;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
