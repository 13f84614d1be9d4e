namespace Pavik.Engine;

/// <summary>What all engine events share: first the calls set in a template, then the listeners in the order in which they were added.</summary>
public abstract class EventListeners<TListener> where TListener : Delegate
{
    /// <summary>Set in templates.</summary>
    public ClickTarget[]? Targets;

    private TListener[] listeners = [];

    /// <summary>Apart from the calls of <see cref="Targets"/>.</summary>
    public bool HasListeners => listeners.Length > 0;

    /// <summary>One that is added twice is called twice.</summary>
    public void Add(TListener listener) => listeners = [.. listeners, listener];

    /// <summary>Takes one equal listener away; harmless when there is none.</summary>
    public void Remove(TListener listener)
    {
        var index = Array.IndexOf(listeners, listener);
        if (index >= 0)
            listeners = [.. listeners[..index], .. listeners[(index + 1)..]];
    }

    /// <summary>The calls of <see cref="Targets"/> stay.</summary>
    public void RemoveAll() => listeners = [];

    private protected void CallTargets<TValue>(TValue value)
    {
        if (Targets is null)
            return;
        foreach (var target in Targets)
            target.Call(value);
    }

    // Those present now are called, whatever they add or remove: no array is ever written to.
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
