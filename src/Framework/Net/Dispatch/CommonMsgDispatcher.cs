namespace CommonGameModule;

/// <summary>The bus for what the server sends, apart from the game's own events and with the same rules; see <see cref="MsgDispatcher"/>.</summary>
public static class CommonMsgDispatcher
{
    /// <summary>Followed by the message's name, the key of nearly all that the server sends; <see cref="NetAction"/> knows the others.</summary>
    public const string MessageKey = "CommonGameModule_";

    private static MsgDispatcher Current => PerGame<Bus>.Instance.Dispatcher;

    public static void AddEventListener(string key, MsgDispatcher.EventHandler listener) => Current.Add(key, listener);

    public static void RemoveEventListener(string key, MsgDispatcher.EventHandler listener) => Current.Remove(key, listener);

    public static bool HasEventListener(string key) => Current.IsHeard(key);

    public static void SendMessage(string key) => Current.Send(key, null);

    public static void SendMessage(string key, params object?[]? args) => Current.Send(key, args);

    /// <summary>Adds the key as the last argument.</summary>
    public static void SendMessageGetKey(string key, params object?[]? args) => Current.SendWithName(key, args);

    public static void ClearAllListeners() => PerGame<Bus>.Instance.Dispatcher = new MsgDispatcher();

    private sealed class Bus
    {
        public MsgDispatcher Dispatcher = new();
    }
}
