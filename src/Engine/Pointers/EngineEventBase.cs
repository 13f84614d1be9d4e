namespace Pavik.Engine;

/// <summary>Base class of all engine events. They first make the calls set in a template, then call their listeners in the order of registration.</summary>
public abstract class EngineEventBase<TListener> where TListener : Delegate
{
    /// <summary>The calls that a template has set.</summary>
    public EventBinding[]? Targets;

    private TListener[] listeners = [];

    /// <summary>Whether code has added listeners; the calls of <see cref="Targets"/> do not count.</summary>
    public bool HasListeners => listeners.Length > 0;

    /// <summary>Adds a listener. One that is added twice is called twice.</summary>
    public void Add(TListener listener) => listeners = [.. listeners, listener];

    /// <summary>Removes a listener once; does nothing if it was not added.</summary>
    public void Remove(TListener listener)
    {
        var index = Array.IndexOf(listeners, listener);
        if (index >= 0)
            listeners = [.. listeners[..index], .. listeners[(index + 1)..]];
    }

    /// <summary>Removes all listeners, but not the calls of <see cref="Targets"/>.</summary>
    public void RemoveAllListeners() => listeners = [];

    private protected void CallTargets<TValue>(TValue value)
    {
        if (Targets is null)
            return;
        foreach (var target in Targets)
            target.Call(value);
    }

    // Calls exactly the listeners that are there now: adding or removing one in a call makes a new array.
    private protected void CallListeners<TValue>(TValue value, Action<TListener, TValue> call)
    {
        foreach (var listener in listeners)
        {
            try
            {
                call(listener, value);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"{listener.Method.DeclaringType?.Name}.{listener.Method.Name}, called by an event");
            }
        }
    }
}
