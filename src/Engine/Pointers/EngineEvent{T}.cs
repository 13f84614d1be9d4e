namespace Pavik.Engine;

/// <summary>An <see cref="EngineEvent"/> that passes a value to its listeners.</summary>
[TemplateRecord]
public class EngineEvent<T> : EngineEventBase<Action<T>>
{
    public void Invoke(T value)
    {
        CallTargets(value);
        CallListeners(value, static (listener, told) => listener(told));
    }
}
