namespace Pavik.Engine;

/// <summary>An event that code can listen to; a listener that throws is logged and does not stop the others.</summary>
[TemplateRecord]
public class EngineEvent : EngineEventBase<Action>
{
    public void Invoke()
    {
        CallTargets<object?>(null);
        CallListeners<object?>(null, static (listener, _) => listener());
    }
}
