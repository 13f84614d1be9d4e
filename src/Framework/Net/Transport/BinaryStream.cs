using System.Buffers.Binary;

namespace Ferrox.Net;

/// <summary>A buffer that grows. Data is written at its end and read at its start. Integers are big-endian, floating-point numbers are little-endian.</summary>
public sealed class BinaryStream
{
    private const int DefaultCapacity = 20480;
    private const int MinCapacity = 16;
    private readonly string name;

    public BinaryStream(int capacity) : this(new byte[capacity], 0, 0) { }

    /// <param name="name">The name of the buffer in the log.</param>
    public BinaryStream(string name) : this(DefaultCapacity) => this.name = name;

    /// <summary>Creates a buffer that contains these bytes, ready to be read.</summary>
    public BinaryStream(byte[] bytes) : this(bytes, 0, bytes.Length) { }

    public BinaryStream(byte[] bytes, int readIndex, int writeIndex)
    {
        name = "";
        Bytes = bytes;
        ReadIndex = readIndex;
        WriteIndex = writeIndex;
    }

    public byte[] Bytes { get; private set; }

    public int ReadIndex { get; private set; }

    public int WriteIndex { get; private set; }

    public int Capacity => Bytes.Length;

    /// <summary>How many bytes can be read.</summary>
    public int Remaining => WriteIndex - ReadIndex;

    public int NotCompactWritable => Capacity - WriteIndex;

    private ReadOnlySpan<byte> UnreadBytes => Bytes.AsSpan(ReadIndex, Remaining);

    /// <summary>Makes room for this many more bytes. First removes the bytes that were already read, and only grows the buffer if this is not enough.</summary>
    public void WriteSure(int count)
    {
        if (NotCompactWritable >= count)
            return;
        var needed = Remaining + count;
        if (Capacity >= needed)
        {
            CompactBuffer();
            return;
        }

        var capacity = Math.Max(Capacity, MinCapacity);
        while (capacity < needed)
            capacity = checked(capacity * 2);
        var grown = new byte[capacity];
        UnreadBytes.CopyTo(grown);
        Bytes = grown;
        WriteIndex = Remaining;
        ReadIndex = 0;
        CLog.Log(name + " 缓冲区扩容，现有容量：", capacity);
    }

    /// <summary>Moves the unread bytes to the start of the buffer.</summary>
    public void CompactBuffer()
    {
        if (ReadIndex == 0)
            return;
        UnreadBytes.CopyTo(Bytes);
        WriteIndex = Remaining;
        ReadIndex = 0;
    }

    public void Append(byte value) => MarshalByte(value);

    public void MarshalByte(byte value) => ReserveBytes(1)[0] = value;

    public void MarshalBool(bool value) => MarshalByte(value ? (byte)1 : (byte)0);

    public void MarshalShort(short value) => BinaryPrimitives.WriteInt16BigEndian(ReserveBytes(sizeof(short)), value);

    public void MarshalInt(int value) => BinaryPrimitives.WriteInt32BigEndian(ReserveBytes(sizeof(int)), value);

    public void MarshalFloat(float value) => BinaryPrimitives.WriteSingleLittleEndian(ReserveBytes(sizeof(float)), value);

    public void MarshalDouble(double value) => BinaryPrimitives.WriteDoubleLittleEndian(ReserveBytes(sizeof(double)), value);

    public void MarshalBytes(byte[] bytes) => WriteBytes(bytes, 0, bytes.Length);

    public void WriteBytes(byte[] bytes, int offset, int count) => bytes.AsSpan(offset, count).CopyTo(ReserveBytes(count));

    public byte UnmarshalByte() => TakeBytes(1)[0];

    public bool UnmarshalBool() => UnmarshalByte() != 0;

    public short UnmarshalShort() => BinaryPrimitives.ReadInt16BigEndian(TakeBytes(sizeof(short)));

    public float UnmarshalFloat() => BinaryPrimitives.ReadSingleLittleEndian(TakeBytes(sizeof(float)));

    public double UnmarshalDouble() => BinaryPrimitives.ReadDoubleLittleEndian(TakeBytes(sizeof(double)));

    public byte[] UnmarshalBytes(int count) => TakeBytes(count).ToArray();

    public void AddWriteIndex(int count) => WriteIndex += count;

    public void AddReadIndex(int count) => ReadIndex += count;

    public void SubReadIndex(int count) => ReadIndex = Math.Max(0, ReadIndex - count);

    /// <returns>A copy of the unread bytes.</returns>
    public byte[] toArray() => UnreadBytes.ToArray();

    public void Clear()
    {
        ReadIndex = 0;
        WriteIndex = 0;
    }

    public override string ToString() => string.Join('.', toArray());

    private Span<byte> ReserveBytes(int count)
    {
        WriteSure(count);
        WriteIndex += count;
        return Bytes.AsSpan(WriteIndex - count, count);
    }

    // If a read fails, ReadIndex stays where it was.
    private ReadOnlySpan<byte> TakeBytes(int count)
    {
        if (count < 0)
            throw new InvalidDataException("unmarshal size < 0 exception");
        if (count > Remaining)
            throw new InvalidDataException("unmarshal not enough exception");
        ReadIndex += count;
        return Bytes.AsSpan(ReadIndex - count, count);
    }
}
