namespace Ferrox.Resources;

/// <summary>One queued load and those who wait for it.</summary>
public abstract class ResLoader
{
    private static int lastId;

    private ResourcesModule.LoadAssetCompleteHandler? completeHandlers;

    internal ResLoader(ResourcesModule module, string bundleName)
    {
        Module = module;
        BundleName = bundleName;
    }

    public string BundleName { get; }

    /// <summary>New with every start.</summary>
    public int id { get; private set; } = ++lastId;

    public LoadState State { get; protected set; }

    /// <summary>Also after a failure.</summary>
    public virtual bool isComplete => State is LoadState.State_Error or LoadState.State_Complete;

    /// <summary>The loaded bundle, as everybody who asked for it gets it.</summary>
    internal ResourcesInfo? Info { get; private protected set; }

    private protected bool IsAwaited => completeHandlers is not null;

    private protected ResourcesModule Module { get; }

    internal void Await(ResourcesModule.LoadAssetCompleteHandler? handler) => completeHandlers += handler;

    /// <param name="immediate">The load does not wait in the queue.</param>
    internal virtual void Start(bool immediate) => id = ++lastId;

    /// <summary>The load's turn has come.</summary>
    internal abstract void LoadBundle();

    /// <summary>Ends the load with nothing; the next request tries again.</summary>
    internal void Error(string reason = "")
    {
        Info = null;
        Log.Warning($"Cant load AB : {BundleName} {reason}".TrimEnd());
        Finish(LoadState.State_Error);
    }

    /// <summary>Tells all who wait, and makes room for the next load.</summary>
    private protected virtual void Finish(LoadState state)
    {
        State = state;
        // One of them may give the bundle back; the others still get the same.
        var (told, info) = (completeHandlers, Info);
        completeHandlers = null;
        info?.Users += told?.GetInvocationList().Length ?? 0;
        Tell(told, handler => handler(info));
        Module.Release(this);
    }

    /// <summary>One who fails must not keep the others, and the queue, waiting.</summary>
    private protected void Tell<T>(T? handlers, Action<T> call) where T : Delegate
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                call(handler);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, "somebody who waited for " + BundleName);
            }
        }
    }
}
