using System.Buffers.Binary;
using System.Runtime.InteropServices;
using CommonGameModule.PbCore;
using Google.Protobuf;

namespace Pavik.LocalService.Sockets;

/// <summary>Finds the packets in the bytes that a game sends. A packet can be spread over several messages of the WebSocket.</summary>
internal sealed class PacketFramer
{
    private const int LengthSize = 2;
    private const int MaxPacketLength = short.MaxValue;

    /// <summary>The size in bytes of the number with which each connection begins. This service does not need the number, and skips it.</summary>
    private const int RouteSize = 4;

    private readonly List<byte> receivedBytes = [];
    private bool hasSkippedRoute;

    public static byte[] CreateFrame(PbPacket packet)
    {
        var frame = new byte[LengthSize + packet.CalculateSize()];
        BinaryPrimitives.WriteInt16BigEndian(frame, checked((short)(frame.Length - LengthSize)));
        packet.WriteTo(frame.AsSpan(LengthSize));
        return frame;
    }

    public void AddBytes(ReadOnlySpan<byte> piece) => receivedBytes.AddRange(piece);

    /// <returns>The next packet; null if it has not been received completely.</returns>
    /// <exception cref="InvalidDataException">The packet has an impossible length.</exception>
    /// <exception cref="InvalidProtocolBufferException">The packet is damaged; the next one can be read.</exception>
    public PbPacket? ReadPacket()
    {
        if (!hasSkippedRoute && receivedBytes.Count >= RouteSize)
        {
            receivedBytes.RemoveRange(0, RouteSize);
            hasSkippedRoute = true;
        }

        if (!hasSkippedRoute || receivedBytes.Count < LengthSize)
            return null;
        var length = (receivedBytes[0] << 8) | receivedBytes[1];
        if (length > MaxPacketLength)
            throw new InvalidDataException($"A packet has {length} bytes, but the limit is {MaxPacketLength}.");
        if (receivedBytes.Count < LengthSize + length)
            return null;
        try
        {
            return PbPacket.Parser.ParseFrom(CollectionsMarshal.AsSpan(receivedBytes).Slice(LengthSize, length));
        }
        finally
        {
            receivedBytes.RemoveRange(0, LengthSize + length);
        }
    }
}
