namespace Ferrox.Net;

/// <summary>Knows who answers what the server sends.</summary>
public abstract class INetAction
{
    /// <summary>By the id of the message.</summary>
    public Dictionary<ushort, Action<Message>> actionList { get; } = [];

    /// <summary>Fills the list.</summary>
    public abstract void InitAction();

    /// <summary>One handler for everything that these ids bring.</summary>
    protected void HandleAll(IProtocolType ids, Action<Message> handler)
    {
        foreach (var id in ids.ReceivedIds)
            actionList.Add(id, handler);
    }
}
