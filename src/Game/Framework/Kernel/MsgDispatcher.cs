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
    public static void AddEventListener(string eventName, EventHandler handler)
        => Instance.handlers[eventName] = Instance.handlers.GetValueOrDefault(eventName) + handler;

    /// <summary>Takes away the last equal handler; harmless when there is none.</summary>
    public static void RemoveEventListener(string eventName, EventHandler handler)
    {
        if (!Instance.handlers.TryGetValue(eventName, out var listening))
            return;
        if (listening - handler is { } left)
            Instance.handlers[eventName] = left;
        else
            Instance.handlers.Remove(eventName);
    }

    public static void SendMessage(string eventName) => SendMessage(eventName, null);

    /// <summary>An error of a handler reaches the sender, and those after it are not called.</summary>
    public static void SendMessage(string eventName, params object?[]? args) => Instance.handlers.GetValueOrDefault(eventName)?.Invoke(args);

    /// <summary>Adds the name as the last argument, so that one handler can tell several events apart.</summary>
    public static void SendMessageGetKey(string eventName, params object?[]? args)
    {
        if (HasEventListener(eventName))
            SendMessage(eventName, [.. args ?? [], eventName]);
    }

    public static bool HasEventListener(string eventName) => Instance.handlers.ContainsKey(eventName);

    public static void ClearEvent() => PerGame<Bus>.Instance.Dispatcher = new MsgDispatcher();

    private sealed class Bus
    {
        public MsgDispatcher Dispatcher = new();
    }
}
