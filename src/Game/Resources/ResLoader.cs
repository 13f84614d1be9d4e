namespace Ferrox.Resources;

/// <summary>One load and those who wait for it; it is never answered inside the call that asks for it.</summary>
public abstract class ResLoader
{
    private ResourcesModule.LoadAssetCompleteHandler? handlers;

    internal void Await(ResourcesModule.LoadAssetCompleteHandler? handler) => handlers += handler;

    internal abstract void Start();

    /// <summary>What is still on its way reaches nobody.</summary>
    internal virtual void Forget() => handlers = null;

    protected void Complete(ResourcesInfo? info)
    {
        var told = handlers;
        handlers = null;
        told?.Invoke(info);
    }
}
