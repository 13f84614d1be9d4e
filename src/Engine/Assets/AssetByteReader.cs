namespace Pavik.Engine;

/// <summary>The bytes of one asset, unpacked only as they are read: a long sound would otherwise be in memory twice.</summary>
internal sealed class AssetByteReader(Stream unpacked, int length) : IDisposable
{
    private int remainingLength = length;

    public AssetByteReader(byte[] bytes)
        : this(new MemoryStream(bytes), bytes.Length)
    {
    }

    public int Length { get; } = length;

    /// <summary>How many bytes have been read.</summary>
    public int Position => Length - remainingLength;

    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    public void Read(Span<byte> part)
    {
        try
        {
            unpacked.ReadExactly(part);
            remainingLength -= part.Length;
            // Reads beyond the last byte, because only then does the stream compare its checksum.
            if (remainingLength == 0 && unpacked.ReadByte() >= 0)
                throw new InvalidDataException();
        }
        catch (Exception failure) when (failure is InvalidDataException or EndOfStreamException)
        {
            throw new InvalidDataException("it is damaged");
        }
    }

    /// <summary>Reads all bytes that have not been read yet.</summary>
    /// <inheritdoc cref="Read"/>
    public byte[] ReadAll()
    {
        var bytes = GC.AllocateUninitializedArray<byte>(remainingLength);
        Read(bytes);
        return bytes;
    }

    public void Dispose() => unpacked.Dispose();
}
