using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>A table of message ids. It finds the id for the class of a request, and the class for the id of a received message.</summary>
public abstract class IProtocolType
{
    private readonly Dictionary<Type, ushort> typeToProtocolDic = [];
    private readonly Dictionary<ushort, Func<IMessage>> messageFactories = [];
    private readonly HashSet<Type> serverMessageTypes = [];

    /// <summary>The ids of all messages that the server can send.</summary>
    public IReadOnlyCollection<ushort> ServerMessageIds => messageFactories.Keys;

    /// <returns>The request's id; 0 if this table does not have it.</returns>
    public ushort GetProtocolByType(Type request) => typeToProtocolDic.GetValueOrDefault(request);

    /// <returns>A new empty message of the right class; null if this table does not know the id.</returns>
    public IMessage? CreateMsgByProtocol(ushort id) => messageFactories.TryGetValue(id, out var create) ? create() : null;

    /// <summary>Whether the server can send messages of this class with an id of this table.</summary>
    public bool IsServerMessage(Type message) => serverMessageTypes.Contains(message);

    /// <summary>Registers a request and its reply. The id of a reply is always that of its request plus 1.</summary>
    protected void RegisterRequest<TRequest, TReply>(ushort id) where TRequest : IMessage where TReply : IMessage, new()
    {
        typeToProtocolDic.Add(typeof(TRequest), id);
        RegisterNotice<TReply>((ushort)(id + 1));
    }

    protected void RegisterNotice<TMessage>(ushort id) where TMessage : IMessage, new()
    {
        messageFactories.Add(id, static () => new TMessage());
        serverMessageTypes.Add(typeof(TMessage));
    }
}
