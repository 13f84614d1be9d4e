using CommonGameModule.PbCore;
using CommonGameModule.PbMsgCode;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>Encodes requests as packets, and decodes received packets as messages.</summary>
/// <param name="prototype">The ids of the messages that all games have in common.</param>
/// <param name="logicProtoType">The ids of the game's own messages. For received messages, they are searched first.</param>
/// <param name="selectLobby">The number of the lobby that the player has chosen.</param>
public sealed class MessageFactory(IProtocolType prototype, IProtocolType? logicProtoType, Func<int> selectLobby)
{
    private const int RouteMultiplier = 1000;

    /// <returns>The id of the request's class; 0 if the class is not a request.</returns>
    public ushort GetProtocolId(IMessage request)
    {
        var id = prototype.GetProtocolByType(request.GetType());
        return id == 0 && logicProtoType is not null ? logicProtoType.GetProtocolByType(request.GetType()) : id;
    }

    public byte[] Encode(IMessage request, ushort id, PbGateRoute route) => new PbPacket
    {
        Cmd = id,
        Body = request.ToByteString(),
        Route = route == PbGateRoute.Lobby ? selectLobby() + RouteMultiplier : (int)route * RouteMultiplier,
    }.ToByteArray();

    /// <exception cref="InvalidProtocolBufferException">The packet or its body is damaged.</exception>
    public Message Decode(byte[] packet, Connection connection)
    {
        var envelope = PbPacket.Parser.ParseFrom(packet);
        var id = unchecked((ushort)envelope.Cmd);
        var body = logicProtoType?.CreateMsgByProtocol(id) ?? prototype.CreateMsgByProtocol(id);
        if (body is null)
            CLog.Warning("ProtocolType 协议类型未定义:protocol", id);
        else
            body.MergeFrom(envelope.Body);
        return new Message(id, envelope.Error, body, connection);
    }
}
