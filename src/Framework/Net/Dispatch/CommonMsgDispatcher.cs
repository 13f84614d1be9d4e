using Ferrox.Net;
using Google.Protobuf;

namespace CommonGameModule;

/// <summary>The bus for what the server sends, apart from the game's own events and with the same rules; see <see cref="MsgDispatcher"/>.</summary>
public static class CommonMsgDispatcher
{
    private static MsgDispatcher Current => PerGame<Bus>.Instance.Dispatcher;

    /// <summary>Calls the listener with every message of that class that the server sends, unless it refuses a request by it. Windows, cells and controllers have a Hear of their own, which ends with them.</summary>
    /// <param name="isThere">Asked before each call; a listener without it always is.</param>
    /// <returns>Ends it.</returns>
    public static Action Hear<TMessage>(Action<TMessage> listener, Func<bool>? isThere = null) where TMessage : class, IMessage
    {
        if (!ProtocolTables.IsReceived(typeof(TMessage)))
        {
            Log.Error($"{FailureLog.ClassOf(listener)} wants to hear {typeof(TMessage).Name}, which no server sends: no table of {nameof(ProtocolTables)} has an id for it. It will never be called.");
            return static () => { };
        }

        var bus = Current;
        bus.Add(NameOf(typeof(TMessage)), Call);
        return () => bus.Remove(NameOf(typeof(TMessage)), Call);

        void Call(object?[]? args)
        {
            if (isThere?.Invoke() == false)
                return;
            try
            {
                listener((TMessage)args![0]!);
            }
            catch (Exception failure)
            {
                FailureLog.Add(failure, $"{FailureLog.ClassOf(listener)}, which hears {typeof(TMessage).Name}");
            }
        }
    }

    /// <summary>Hands a message that has come to all who hear its class.</summary>
    public static void Tell(IMessage message) => Current.Send(NameOf(message.GetType()), [message]);

    public static void AddEventListener(string key, MsgDispatcher.EventHandler listener) => Current.Add(key, listener);

    public static void RemoveEventListener(string key, MsgDispatcher.EventHandler listener) => Current.Remove(key, listener);

    public static bool HasEventListener(string key) => Current.IsHeard(key);

    public static void SendMessage(string key) => Current.Send(key, null);

    public static void SendMessage(string key, params object?[]? args) => Current.Send(key, args);

    /// <summary>Adds the key as the last argument.</summary>
    public static void SendMessageGetKey(string key, params object?[]? args) => Current.SendWithName(key, args);

    public static void ClearAllListeners() => PerGame<Bus>.Instance.Dispatcher = new MsgDispatcher();

    // Two services may have messages of the same name.
    private static string NameOf(Type message) => message.FullName!;

    private sealed class Bus
    {
        public MsgDispatcher Dispatcher = new();
    }
}
