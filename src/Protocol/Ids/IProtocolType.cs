using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>Knows the ids under which messages travel: of a request by its class, of what the server sends by its id.</summary>
public abstract class IProtocolType
{
    private readonly Dictionary<Type, ushort> typeToProtocolDic = [];
    private readonly Dictionary<ushort, Func<IMessage>> received = [];
    private readonly HashSet<Type> receivedTypes = [];

    /// <summary>Of all that the server sends.</summary>
    public IReadOnlyCollection<ushort> ReceivedIds => received.Keys;

    /// <returns>0 for a class that is no request of this table.</returns>
    public ushort GetProtocolByType(Type request) => typeToProtocolDic.GetValueOrDefault(request);

    /// <returns>A new empty message; null for an id under which this table receives nothing.</returns>
    public IMessage? CreateMsgByProtocol(ushort id) => received.TryGetValue(id, out var create) ? create() : null;

    /// <summary>Whether such messages come under an id of this table.</summary>
    public bool Receives(Type message) => receivedTypes.Contains(message);

    /// <summary>A reply's id is always the one after its request's.</summary>
    protected void Request<TRequest, TReply>(ushort id) where TRequest : IMessage where TReply : IMessage, new()
    {
        typeToProtocolDic.Add(typeof(TRequest), id);
        Notice<TReply>((ushort)(id + 1));
    }

    protected void Notice<TMessage>(ushort id) where TMessage : IMessage, new()
    {
        received.Add(id, static () => new TMessage());
        receivedTypes.Add(typeof(TMessage));
    }
}
