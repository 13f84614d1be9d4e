namespace Pavik.Engine;

/// <summary>Runs work on other threads and delivers the results on the main thread, in the next frame at the earliest.</summary>
public sealed class BackgroundWork
{
    // How long the end of the program waits for unfinished work: enough for files, but a player who leaves must not wait for a server that does not answer.
    private static readonly TimeSpan ShutdownTimeout = TimeSpan.FromSeconds(0.25);

    private readonly List<(Task Task, Action Answer)> pendingWork = [];

    /// <summary>Runs the work on another thread and delivers its result on the main thread. If the work fails, this is logged and the result is null.</summary>
    public Operation<T> Run<T>(string name, Func<T?> work) where T : class => RunAsync(name, () => Task.FromResult(work()));

    /// <summary>Runs asynchronous work on another thread and delivers its result on the main thread; null if the work fails, which is logged.</summary>
    public Operation<T> RunAsync<T>(string name, Func<Task<T?>> work) where T : class
    {
        var operation = new Operation<T>();
        var task = Task.Run(async () =>
        {
            try
            {
                return await work();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, name);
                return null;
            }
        });
        pendingWork.Add((task, () => operation.Finish(task.Result)));
        return operation;
    }

    /// <summary>
    /// Delivers the results of finished work. With fixed steps, first waits for all work that was started before this frame,
    /// so that the results arrive in the same frame in every run.
    /// </summary>
    internal void DeliverResults(MainThread mainThread, bool waitForAll)
    {
        var kept = 0;
        for (var i = 0; i < pendingWork.Count; i++)
        {
            var work = pendingWork[i];
            if (waitForAll)
                work.Task.Wait();
            if (work.Task.IsCompleted)
                mainThread.Post(work.Answer);
            else
                pendingWork[kept++] = work;
        }

        pendingWork.RemoveRange(kept, pendingWork.Count - kept);
    }

    /// <summary>Waits until all started work is done; the answers still come with the next frame.</summary>
    internal void WaitForAll() => Task.WaitAll([.. pendingWork.Select(static work => work.Task)]);

    /// <summary>
    /// To be called at the end of the run: waits for work that still uses the run.
    /// With fixed steps there is no time limit, so that every run ends in the same way.
    /// </summary>
    internal void ShutDown(bool waitForAll)
        => Task.WaitAll([.. pendingWork.Select(static work => work.Task)], waitForAll ? Timeout.InfiniteTimeSpan : ShutdownTimeout);
}
