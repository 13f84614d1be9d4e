/*
 * Compares the two hand-over tables between message ids and message classes with the Protobuf
 * descriptors they must agree with. CheckProtocol walks through the ids of one protocol, finds the
 * message of the same name, and asks both tables about it. A new id or message is therefore
 * covered without a change here, provided its name follows the CS_ and SC_ prefixes.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Google.Protobuf.Reflection;
using Proj_pavik.PbClientMsg;

namespace Pavik.Game.Tests;

public sealed class ProtocolTypeTests
{
    private readonly IProtocolType commonProtocol = new CommonGameModule.ProtocolType();
    private readonly IProtocolType matchProtocol = new Proj_pavik.ProtocolType();

    [Fact]
    public void EveryMessageUsesTheIdOfItsName()
    {
        var commonIds = PbMsgCodeReflection.Descriptor.FindTypeByName<EnumDescriptor>("msgcode");
        CheckProtocol(commonProtocol, matchProtocol, commonIds, PbClientMsgReflection.Descriptor);
        CheckProtocol(matchProtocol, commonProtocol, PbMatch.Descriptor.EnumTypes.Single(), PbMatchGameMsgReflection.Descriptor);
    }

    private static void CheckProtocol(IProtocolType table, IProtocolType other, EnumDescriptor ids, FileDescriptor messages)
    {
        foreach (var id in ids.Values)
        {
            var type = messages.FindTypeByName<MessageDescriptor>(id.Name)?.ClrType;
            var isRequest = id.Name.StartsWith("CS_", StringComparison.Ordinal);
            var isReceived = id.Name.StartsWith("SC_", StringComparison.Ordinal);
            // Names with either prefix need a message, and other names must have none. The name is
            // part of both tuples only so that a failure shows which id is wrong.
            Assert.Equal((id.Name, isRequest || isReceived), (id.Name, type != null));
            // Only received messages can be created from an id; for a request the table must
            // return null.
            Assert.Equal((id.Name, isReceived ? type : null), (id.Name, table.CreateMsgByProtocol((ushort)id.Number)?.GetType()));
            // The id must be unknown to the other table, so the two protocols can't claim the same
            // number.
            Assert.Null(other.CreateMsgByProtocol((ushort)id.Number));
            if (type == null)
                continue;
            // The opposite direction exists for requests only: the type of a received message
            // gives 0.
            Assert.Equal((id.Name, isRequest ? id.Number : 0), (id.Name, table.GetProtocolByType(type)));
            Assert.Equal(0, other.GetProtocolByType(type));
        }
    }

    /// <summary>
    /// With a shared object, a second heartbeat would change the one a handler may still hold.
    /// </summary>
    [Fact]
    public void EveryReceivedMessageIsANewObject() => Assert.NotSame(commonProtocol.CreateMsgByProtocol(101), commonProtocol.CreateMsgByProtocol(101));
}
