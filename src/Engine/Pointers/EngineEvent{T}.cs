namespace Pavik.Engine;

/// <summary>An <see cref="EngineEvent"/> that tells a value.</summary>
public sealed class EngineEvent<T>
{
    private Action<T>[] listeners = [];

    public void Add(Action<T> listener) => listeners = [.. listeners, listener];

    public void Remove(Action<T> listener)
    {
        var index = Array.IndexOf(listeners, listener);
        if (index >= 0)
            listeners = [.. listeners[..index], .. listeners[(index + 1)..]];
    }

    public void RemoveAll() => listeners = [];

    public void Invoke(T value)
    {
        foreach (var listener in listeners)
        {
            try
            {
                listener(value);
            }
            catch (Exception failure)
            {
                Log.Exception(failure, EventPlace.Of(listener));
            }
        }
    }
}
