namespace Ferrox.Net;

/// <summary>A table with the handlers for the server's messages.</summary>
public abstract class INetAction
{
    /// <summary>The handlers by the ids of their messages.</summary>
    public Dictionary<ushort, Action<Message>> actionList { get; } = [];

    /// <summary>Adds the handlers to the list.</summary>
    public abstract void InitAction();

    /// <summary>Registers one handler for all messages with these ids.</summary>
    protected void RegisterHandler(IProtocolType ids, Action<Message> handler)
    {
        foreach (var id in ids.ServerMessageIds)
            actionList.Add(id, handler);
    }
}
