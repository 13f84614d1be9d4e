namespace Ferrox;

/// <summary>The event bus: whoever sends a name calls all who listen to it, at once and in their order.</summary>
public sealed class MsgDispatcher
{
    // Combined handlers never change, so a send goes on over those it began with.
    private readonly Dictionary<string, EventHandler> handlers = [];

    /// <summary>Takes the arguments of the send, or none at all.</summary>
    public delegate void EventHandler(object?[]? args);

    public static MsgDispatcher Instance => PerGame<Bus>.Instance.Dispatcher;

    /// <summary>The same handler added twice is called twice.</summary>
    public static void AddEventListener(string eventName, EventHandler handler) => Instance.Add(eventName, handler);

    /// <summary>Takes away the last equal handler; harmless when there is none.</summary>
    public static void RemoveEventListener(string eventName, EventHandler handler) => Instance.Remove(eventName, handler);

    public static void SendMessage(string eventName) => SendMessage(eventName, null);

    /// <summary>A handler that fails is logged and costs neither the sender nor the other handlers anything.</summary>
    public static void SendMessage(string eventName, params object?[]? args) => Instance.Send(eventName, args);

    /// <summary>Adds the name as the last argument, so that one handler can tell several events apart.</summary>
    public static void SendMessageGetKey(string eventName, params object?[]? args) => Instance.SendWithName(eventName, args);

    public static bool HasEventListener(string eventName) => Instance.IsHeard(eventName);

    public static void ClearEvent() => PerGame<Bus>.Instance.Dispatcher = new MsgDispatcher();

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

    /// <summary>Calls one handler as a send does.</summary>
    internal static void Call(EventHandler handler, string eventName, object?[]? args)
    {
        try
        {
            handler(args);
        }
        catch (Exception failure)
        {
            FailureLog.Add(failure, $"{FailureLog.ClassOf(handler)}, which hears \"{eventName}\"");
        }
    }

    internal void Send(string eventName, object?[]? args)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers.GetValueOrDefault(eventName)))
            Call(handler, eventName, args);
    }

    internal void SendWithName(string eventName, object?[]? args)
    {
        if (IsHeard(eventName))
            Send(eventName, [.. args ?? [], eventName]);
    }

    internal bool IsHeard(string eventName) => handlers.ContainsKey(eventName);

    private sealed class Bus
    {
        public MsgDispatcher Dispatcher = new();
    }
}
