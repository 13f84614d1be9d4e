using System.Collections.Concurrent;

namespace Pavik.Engine;

/// <summary>Runs work that other threads have queued, and the code after an "await", on the thread of the game, once in each frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> queue = new();
    private readonly int threadId = Environment.CurrentManagedThreadId;

    public bool IsCurrent => Environment.CurrentManagedThreadId == threadId;

    public override void Post(SendOrPostCallback d, object? state) => queue.Enqueue((d, state));

    public void Post(Action call) => Post(static state => ((Action)state!)(), call);

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (IsCurrent)
        {
            d(state);
            return;
        }

        using var done = new ManualResetEventSlim();
        Post(_ =>
        {
            try
            {
                d(state);
            }
            finally
            {
                done.Set();
            }
        }, null);
        done.Wait();
    }

    /// <summary>Runs all work that is queued by now; work that is queued meanwhile waits for the next frame.</summary>
    internal void RunQueued()
    {
        for (var left = queue.Count; left > 0 && queue.TryDequeue(out var work); left--)
        {
            try
            {
                work.Call(work.State);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, "A call that was handed to the main thread");
            }
        }
    }
}
