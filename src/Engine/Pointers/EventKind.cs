namespace Pavik.Engine;

/// <summary>One kind of interface event: who handles it, and how they are told.</summary>
internal sealed class EventKind<THandler, TArgument>(Action<THandler, TArgument> call) where THandler : class
{
    /// <summary>The object itself or the nearest above it that handles the kind.</summary>
    public SceneObject? FindHandler(SceneObject? target)
    {
        for (var at = target?.Transform; at is not null; at = at.Parent)
            if (IsHandledBy(at.SceneObject))
                return at.SceneObject;
        return null;
    }

    public bool IsHandledBy(SceneObject target)
    {
        foreach (var component in target.Components)
            if (component is THandler && IsListening(component))
                return true;
        return false;
    }

    /// <summary>Calls every component of the object that handles the kind; one that throws is logged.</summary>
    public void Tell(SceneObject? target, TArgument argument)
    {
        // Walked by index, because a call may add components.
        for (var i = 0; i < target?.Components.Length; i++)
        {
            var component = target.Components[i];
            if (component is not THandler handler || !IsListening(component))
                continue;
            try
            {
                call(handler, argument);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, component.ToString());
            }
        }
    }

    private static bool IsListening(Component component) => component.IsRunning && !component.IsDestroyed;
}
