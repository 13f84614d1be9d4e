namespace Pavik.Engine;

/// <summary>Work off the main thread whose answer comes in the next frame or later, never inside the call that starts it.</summary>
public sealed class BackgroundWork
{
    // Long enough for every file, and short enough for a player who leaves while a server does not answer.
    private static readonly TimeSpan PatienceAtEnd = TimeSpan.FromSeconds(0.25);

    private readonly List<(Task Task, Action Answer)> pending = [];

    /// <summary>The answer is delivered on the main thread; a failure is logged and answers with nothing.</summary>
    public Operation<T> Run<T>(string name, Func<T?> work) where T : class => RunAsync(name, () => Task.FromResult(work()));

    /// <summary>The same for work that itself waits.</summary>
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
        pending.Add((task, () => operation.Finish(task.Result)));
        return operation;
    }

    /// <summary>With fixed steps a frame waits for what the one before it started; answers come in the order of their questions, so that every run is the same.</summary>
    internal void BeginFrame(MainThread mainThread, bool waitForAll)
    {
        var kept = 0;
        for (var i = 0; i < pending.Count; i++)
        {
            var work = pending[i];
            if (waitForAll)
                work.Task.Wait();
            if (work.Task.IsCompleted)
                mainThread.Post(work.Answer);
            else
                pending[kept++] = work;
        }

        pending.RemoveRange(kept, pending.Count - kept);
    }

    /// <summary>What has been started is done, though its answers still wait for the next frame.</summary>
    internal void Await() => Task.WaitAll([.. pending.Select(static work => work.Task)]);

    /// <summary>The run is over, but what it has begun to read still needs it. With fixed steps no clock decides how it ends.</summary>
    internal void End(bool waitForAll)
        => Task.WaitAll([.. pending.Select(static work => work.Task)], waitForAll ? Timeout.InfiniteTimeSpan : PatienceAtEnd);
}
