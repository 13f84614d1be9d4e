namespace Ferrox;

/// <summary>The event bus. An event is known by its name. Sending it immediately calls all its handlers, in the order in which they were added.</summary>
public sealed class MsgDispatcher
{
    // Combined delegates are immutable, so handlers that are added or removed during a send do not disturb it.
    private readonly Dictionary<string, EventHandler> handlers = [];

    /// <summary>Handles an event. Its arguments are null if the event was sent without any.</summary>
    public delegate void EventHandler(object?[]? args);

    public static MsgDispatcher Instance => PerGame<DispatcherHolder>.Instance.Dispatcher;

    /// <summary>Adds a handler for the event. A handler that is added twice is called twice.</summary>
    public static void AddEventListener(string eventName, EventHandler handler) => Instance.Add(eventName, handler);

    /// <summary>Removes the handler, if it was added. If it was added several times, only the last one is removed.</summary>
    public static void RemoveEventListener(string eventName, EventHandler handler) => Instance.Remove(eventName, handler);

    public static void SendMessage(string eventName) => SendMessage(eventName, null);

    /// <summary>Calls all handlers of the event. A handler that throws is logged, and does not disturb the sender or the other handlers.</summary>
    public static void SendMessage(string eventName, params object?[]? args) => Instance.Send(eventName, args);

    /// <summary>Sends the event with its name as an additional last argument, so that one handler can tell several events apart.</summary>
    public static void SendMessageGetKey(string eventName, params object?[]? args) => Instance.SendWithEventName(eventName, args);

    public static bool HasEventListener(string eventName) => Instance.HasHandlers(eventName);

    public static void ClearEvent() => PerGame<DispatcherHolder>.Instance.Dispatcher = new MsgDispatcher();

    internal void Add(string eventName, EventHandler handler) => handlers[eventName] = handlers.GetValueOrDefault(eventName) + handler;

    internal void Remove(string eventName, EventHandler handler)
    {
        if (!handlers.TryGetValue(eventName, out var listening))
            return;
        if (listening - handler is { } left)
            handlers[eventName] = left;
        else
            handlers.Remove(eventName);
    }

    /// <summary>Calls one handler in the same way as SendMessage, and logs an exception.</summary>
    internal static void Call(EventHandler handler, string eventName, object?[]? args)
    {
        try
        {
            handler(args);
        }
        catch (Exception failure)
        {
            FailureLog.Add(failure, $"{FailureLog.GetClassName(handler)}, which hears \"{eventName}\"");
        }
    }

    internal void Send(string eventName, object?[]? args)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers.GetValueOrDefault(eventName)))
            Call(handler, eventName, args);
    }

    internal void SendWithEventName(string eventName, object?[]? args)
    {
        if (HasHandlers(eventName))
            Send(eventName, [.. args ?? [], eventName]);
    }

    internal bool HasHandlers(string eventName) => handlers.ContainsKey(eventName);

    private sealed class DispatcherHolder
    {
        public MsgDispatcher Dispatcher = new();
    }
}
