namespace Pavik.Engine;

/// <summary>Tells listeners when its object is destroyed, even if the object was never active; OnDestroyed is not called in that case.</summary>
public sealed class DestructionNotifier : Component
{
    public event Action? Ended;

    internal override void OnHierarchyChanged()
    {
        if (!IsDestroyed || Ended is null)
            return;
        ComponentLifecycle.CallSafely(this, static notice => ((DestructionNotifier)notice).Ended?.Invoke());
        Ended = null;
    }
}
