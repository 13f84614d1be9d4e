namespace Pavik.LocalService;

/// <summary>Counts the connections of games, which the system closes however a game ends, and tells when there was none for a while.</summary>
internal sealed class Presence : IDisposable
{
    private readonly Lock counting = new();
    private readonly TimeSpan patience;
    private readonly ITimer timer;
    private int connections;

    public Presence(TimeProvider clock, TimeSpan patience, Action end)
    {
        this.patience = patience;
        timer = clock.CreateTimer(_ => end(), null, patience, Timeout.InfiniteTimeSpan);
    }

    public void Come()
    {
        lock (counting)
        {
            connections++;
            timer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        }
    }

    public void Go()
    {
        lock (counting)
            if (--connections == 0)
                timer.Change(patience, Timeout.InfiniteTimeSpan);
    }

    public void Dispose() => timer.Dispose();
}
