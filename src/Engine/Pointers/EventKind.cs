namespace Pavik.Engine;

/// <summary>One kind of interface event: finds the object that handles it, and calls the handlers.</summary>
internal sealed class EventKind<THandler, TArgument>(Action<THandler, TArgument> call) where THandler : class
{
    /// <summary>Returns the nearest object that handles this kind of event: the target itself, or one above it in the hierarchy.</summary>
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

    /// <summary>Calls every component of the object that handles this kind of event; an exception in one of them is logged.</summary>
    public void Notify(SceneObject? target, TArgument argument)
    {
        // A loop by index, because a handler may add components to the object.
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
