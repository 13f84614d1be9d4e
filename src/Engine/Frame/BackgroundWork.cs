namespace Pavik.Engine;

/// <summary>Work off the main thread whose answer comes in the next frame or later, never inside the call that starts it.</summary>
public sealed class BackgroundWork
{
    private readonly List<Task> pending = [];

    /// <summary>The answer is delivered on the main thread; a failure is logged and answers with nothing.</summary>
    public Operation<T> Run<T>(string name, Func<T?> work) where T : class => RunAsync(name, () => Task.FromResult(work()));

    /// <summary>The same for work that itself waits.</summary>
    public Operation<T> RunAsync<T>(string name, Func<Task<T?>> work) where T : class
    {
        var operation = new Operation<T>();
        var mainThread = Runtime.Current.MainThread;
        pending.Add(Task.Run(async () =>
        {
            T? result = null;
            try
            {
                result = await work();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, name);
            }

            mainThread.Post(() => operation.Finish(result));
        }));
        return operation;
    }

    /// <summary>With fixed steps a frame waits for what the one before it started, so that every run is the same.</summary>
    internal void BeginFrame(bool waitForAll)
    {
        if (waitForAll && pending.Count > 0)
            Task.WaitAll([.. pending]);
        pending.RemoveAll(static task => task.IsCompleted);
    }
}
