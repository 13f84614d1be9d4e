namespace Ferrox.Resources;

/// <summary>A load in the queue of <see cref="ResourcesModule"/>, and the handlers that wait for it.</summary>
public abstract class ResLoader
{
    private static int lastLoaderId;

    private ResourcesModule.LoadAssetCompleteHandler? completeHandlers;

    internal ResLoader(ResourcesModule module, string bundleName)
    {
        Module = module;
        BundleName = bundleName;
    }

    public string BundleName { get; }

    /// <summary>The id of the load. Each start of the load gets a new one.</summary>
    public int id { get; private set; } = ++lastLoaderId;

    public LoadState State { get; protected set; }

    /// <summary>Whether the load has ended, even with a failure.</summary>
    public virtual bool isComplete => State is LoadState.State_Error or LoadState.State_Complete;

    /// <summary>The record of the loaded bundle, which all waiting handlers get.</summary>
    internal ResourcesInfo? BundleInfo { get; private protected set; }

    private protected bool HasCompletionHandlers => completeHandlers is not null;

    private protected ResourcesModule Module { get; }

    internal void AddCompletionHandler(ResourcesModule.LoadAssetCompleteHandler? handler) => completeHandlers += handler;

    /// <param name="immediate">Whether the load starts without waiting in the queue.</param>
    internal virtual void Start(bool immediate) => id = ++lastLoaderId;

    /// <summary>Called when it is this load's turn in the queue.</summary>
    internal abstract void LoadBundle();

    /// <summary>Ends the load with a failure. The next request tries again.</summary>
    internal void Fail(string reason = "")
    {
        BundleInfo = null;
        Log.Warning($"Cant load AB : {BundleName} {reason}".TrimEnd());
        Finish(LoadState.State_Error);
    }

    /// <summary>Calls all waiting handlers, and lets the next load in the queue begin.</summary>
    private protected virtual void Finish(LoadState state)
    {
        State = state;
        // Copied first, because a handler may release the bundle, and the other handlers must still get the same record.
        var handlers = completeHandlers;
        var info = BundleInfo;
        completeHandlers = null;
        info?.ReferenceCount += handlers?.GetInvocationList().Length ?? 0;
        CallHandlers(handlers, handler => handler(info));
        Module.Release(this);
    }

    /// <summary>Calls all handlers. If one of them throws an exception, this is logged, and the other handlers are still called.</summary>
    private protected void CallHandlers<T>(T? handlers, Action<T> call) where T : Delegate
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                call(handler);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, "A callback that waited for " + BundleName);
            }
        }
    }
}
