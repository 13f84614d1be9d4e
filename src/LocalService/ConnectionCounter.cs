namespace Pavik.LocalService;

/// <summary>
/// Counts the connected games, and calls back when none has been connected for a while. A game that has crashed doesn't count, because the system
/// closes its connection.
/// </summary>
internal sealed class ConnectionCounter : IDisposable
{
    private readonly Lock countLock = new();
    private readonly TimeSpan idleTimeout;
    private readonly ITimer idleTimer;
    private int connectionCount;

    public ConnectionCounter(TimeProvider clock, TimeSpan idleTimeout, Action end)
    {
        this.idleTimeout = idleTimeout;
        idleTimer = clock.CreateTimer(_ => end(), null, idleTimeout, Timeout.InfiniteTimeSpan);
    }

    public void AddConnection()
    {
        lock (countLock)
        {
            connectionCount++;
            idleTimer.Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        }
    }

    public void RemoveConnection()
    {
        lock (countLock)
        {
            connectionCount--;
            if (connectionCount == 0)
                idleTimer.Change(idleTimeout, Timeout.InfiniteTimeSpan);
        }
    }

    public void Dispose() => idleTimer.Dispose();
}
