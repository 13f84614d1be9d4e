using System.Diagnostics.CodeAnalysis;

namespace Ferrox.Net;

/// <summary>Splits the received bytes into packets. Each packet begins with its length, and may be spread over several messages of the socket.</summary>
/// <param name="name">The name of the buffer in the log.</param>
internal sealed class PacketReader(string name)
{
    private const int LengthFieldBytes = sizeof(short);
    private readonly BinaryStream buffer = new(name);

    public void Add(byte[] received) => buffer.MarshalBytes(received);

    /// <exception cref="InvalidDataException">The length is impossible, so no packet after it can be found.</exception>
    public bool TryReadPacket([NotNullWhen(true)] out byte[]? packet)
    {
        packet = null;
        if (buffer.Remaining <= LengthFieldBytes)
            return false;
        var length = buffer.UnmarshalShort();
        if (length > buffer.Remaining)
        {
            buffer.SubReadIndex(LengthFieldBytes);
            return false;
        }

        packet = buffer.UnmarshalBytes(length);
        return true;
    }

    public void Clear() => buffer.Clear();
}
