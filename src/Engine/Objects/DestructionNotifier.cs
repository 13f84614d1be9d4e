namespace Pavik.Engine;

/// <summary>Tells listeners when its object is destroyed, even if the object was never active; OnDestroyed is not called in that case.</summary>
public sealed class DestructionNotifier : Component
{
    public event Action? Destroyed;

    internal override void OnHierarchyChanged()
    {
        if (!IsDestroyed || Destroyed is null)
            return;
        ComponentLifecycle.CallSafely(this, static notice => ((DestructionNotifier)notice).Destroyed?.Invoke());
        Destroyed = null;
    }
}
