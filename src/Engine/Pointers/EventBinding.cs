namespace Pavik.Engine;

/// <summary>A call that a template binds to an event: a public method of a component, with one parameter or none.</summary>
[TemplateRecord]
public sealed class EventBinding
{
    public Component? Component;
    public string Method = "";

    /// <summary>The argument for the method; if this is null, the method gets the value that the event passes.</summary>
    public string? Argument;

    internal void Call(object? value)
    {
        if (Component.IsAlive() && !ComponentMethodInvoker.TryCall(Component, Method, Argument ?? value))
            Log.Warning($"{Component} has no public method '{Method}' that an event could call; nothing happens.");
    }
}
