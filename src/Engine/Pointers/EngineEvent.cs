namespace Pavik.Engine;

/// <summary>Listeners of a widget, called in the order in which they were added; one added twice is called twice.</summary>
public sealed class EngineEvent
{
    private Action[] listeners = [];

    public void Add(Action listener) => listeners = [.. listeners, listener];

    /// <summary>Takes one equal listener away; harmless when there is none.</summary>
    public void Remove(Action listener)
    {
        var index = Array.IndexOf(listeners, listener);
        if (index >= 0)
            listeners = [.. listeners[..index], .. listeners[(index + 1)..]];
    }

    public void RemoveAll() => listeners = [];

    /// <summary>Those present now are called, whatever they add or remove; one that throws is logged.</summary>
    public void Invoke()
    {
        foreach (var listener in listeners)
        {
            try
            {
                listener();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, EventPlace.Of(listener));
            }
        }
    }
}
