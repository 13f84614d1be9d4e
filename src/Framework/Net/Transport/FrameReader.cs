using System.Diagnostics.CodeAnalysis;

namespace Ferrox.Net;

/// <summary>Cuts packets out of what arrives: each follows its length, wherever the socket's messages begin and end.</summary>
/// <param name="name">Says in the log whose buffer grows.</param>
internal sealed class FrameReader(string name)
{
    private const int LengthSize = sizeof(short);
    private readonly BinaryStream buffer = new(name);

    public void Add(byte[] received) => buffer.MarshalBytes(received);

    /// <exception cref="InvalidDataException">The length cannot be one, so nothing after it can be found.</exception>
    public bool TryRead([NotNullWhen(true)] out byte[]? packet)
    {
        packet = null;
        if (buffer.Remaining <= LengthSize)
            return false;
        var length = buffer.UnmarshalShort();
        if (length > buffer.Remaining)
        {
            buffer.SubReadIndex(LengthSize);
            return false;
        }

        packet = buffer.UnmarshalBytes(length);
        return true;
    }

    public void Clear() => buffer.Clear();
}
