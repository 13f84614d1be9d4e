namespace Pavik.Engine;

/// <summary>An <see cref="EngineEvent"/> that passes two values to its listeners; calls set in a template get the first.</summary>
[TemplateRecord]
public class EngineEvent<T1, T2> : EngineEventBase<Action<T1, T2>>
{
    public void Invoke(T1 first, T2 second)
    {
        CallTargets(first);
        CallListeners((first, second), static (listener, told) => listener(told.first, told.second));
    }
}
