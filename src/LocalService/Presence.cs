namespace Pavik.LocalService;

/// <summary>Counts the connected games, and calls back when no game has been connected for a while. Games that have crashed are not counted, because the system closes their connections.</summary>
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
        {
            connections--;
            if (connections == 0)
                timer.Change(patience, Timeout.InfiniteTimeSpan);
        }
    }

    public void Dispose() => timer.Dispose();
}
