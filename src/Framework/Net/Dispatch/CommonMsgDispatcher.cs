using Ferrox.Net;
using Google.Protobuf;

namespace CommonGameModule;

/// <summary>The event bus for messages from the server. It works like <see cref="MsgDispatcher"/>, which is for the game's own events.</summary>
public static class CommonMsgDispatcher
{
    private static MsgDispatcher Current => PerGame<DispatcherHolder>.Instance.Dispatcher;

    /// <summary>
    /// Calls the listener with every <typeparamref name="TMessage"/> that the server sends, except for error replies.
    /// Windows, cells and controllers have their own method Listen, which removes the listener when they end.
    /// </summary>
    /// <param name="isThere">Asked before each call whether the listener still exists; without this function the listener is always called.</param>
    /// <returns>An action that removes the listener.</returns>
    public static Action Listen<TMessage>(Action<TMessage> listener, Func<bool>? isThere = null) where TMessage : class, IMessage
    {
        if (!ProtocolTables.IsServerMessage(typeof(TMessage)))
        {
            Log.Error($"{FailureLog.GetClassName(listener)} wants to hear {typeof(TMessage).Name}, which no server sends: "
                + $"no table of {nameof(ProtocolTables)} has an id for it. It will never be called.");
            return static () => { };
        }

        var bus = Current;
        bus.Add(GetEventName(typeof(TMessage)), CallListener);
        return () => bus.Remove(GetEventName(typeof(TMessage)), CallListener);

        void CallListener(object?[]? args)
        {
            if (isThere?.Invoke() == false)
                return;
            try
            {
                listener((TMessage)args![0]!);
            }
            catch (Exception failure)
            {
                FailureLog.Add(failure, $"{FailureLog.GetClassName(listener)}, which hears {typeof(TMessage).Name}");
            }
        }
    }

    /// <summary>Passes a received message to all listeners of its class.</summary>
    public static void Dispatch(IMessage message) => Current.Send(GetEventName(message.GetType()), [message]);

    public static void AddEventListener(string key, MsgDispatcher.EventHandler listener) => Current.Add(key, listener);

    public static void RemoveEventListener(string key, MsgDispatcher.EventHandler listener) => Current.Remove(key, listener);

    public static bool HasEventListener(string key) => Current.HasHandlers(key);

    public static void SendMessage(string key) => Current.Send(key, null);

    public static void SendMessage(string key, params object?[]? args) => Current.Send(key, args);

    /// <summary>Sends an event, with its key as an additional last argument.</summary>
    public static void SendMessageGetKey(string key, params object?[]? args) => Current.SendWithEventName(key, args);

    public static void ClearAllListeners() => PerGame<DispatcherHolder>.Instance.Dispatcher = new MsgDispatcher();

    // The event's name contains the message's namespace, because two services may have messages of the same name.
    private static string GetEventName(Type message) => message.FullName!;

    private sealed class DispatcherHolder
    {
        public MsgDispatcher Dispatcher = new();
    }
}
