namespace Pavik.Engine;

/// <summary>Something that happened, told to whoever listens; a listener that throws is logged and stops nobody else.</summary>
[TemplateRecord]
public class EngineEvent : EventListeners<Action>
{
    public void Invoke()
    {
        CallTargets<object?>(null);
        CallListeners<object?>(null, static (listener, _) => listener());
    }
}
