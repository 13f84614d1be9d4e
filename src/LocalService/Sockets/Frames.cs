using System.Buffers.Binary;
using System.Runtime.InteropServices;
using CommonGameModule.PbCore;
using Google.Protobuf;

namespace Pavik.LocalService.Sockets;

/// <summary>Finds the packets in the bytes that a game sends. A packet can be spread over several messages of the WebSocket.</summary>
internal sealed class Frames
{
    private const int LengthSize = 2;
    private const int Largest = short.MaxValue;

    /// <summary>The size in bytes of the number with which each connection begins. This service does not need the number, and skips it.</summary>
    private const int RouteSize = 4;

    private readonly List<byte> waiting = [];
    private bool hasSkippedRoute;

    public static byte[] Write(PbPacket packet)
    {
        var frame = new byte[LengthSize + packet.CalculateSize()];
        BinaryPrimitives.WriteInt16BigEndian(frame, checked((short)(frame.Length - LengthSize)));
        packet.WriteTo(frame.AsSpan(LengthSize));
        return frame;
    }

    public void Add(ReadOnlySpan<byte> piece) => waiting.AddRange(piece);

    /// <returns>The next packet; null if it has not been received completely.</returns>
    /// <exception cref="InvalidDataException">The packet has an impossible length.</exception>
    /// <exception cref="InvalidProtocolBufferException">The packet is damaged; the next one can be read.</exception>
    public PbPacket? Next()
    {
        if (!hasSkippedRoute && waiting.Count >= RouteSize)
        {
            waiting.RemoveRange(0, RouteSize);
            hasSkippedRoute = true;
        }

        if (!hasSkippedRoute || waiting.Count < LengthSize)
            return null;
        var length = (waiting[0] << 8) | waiting[1];
        if (length > Largest)
            throw new InvalidDataException($"A packet has {length} bytes, but the limit is {Largest}.");
        if (waiting.Count < LengthSize + length)
            return null;
        try
        {
            return PbPacket.Parser.ParseFrom(CollectionsMarshal.AsSpan(waiting).Slice(LengthSize, length));
        }
        finally
        {
            waiting.RemoveRange(0, LengthSize + length);
        }
    }
}
