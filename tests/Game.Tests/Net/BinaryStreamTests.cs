/*
 * Checks how BinaryStream finds room for one more byte, and in which byte order it stores numbers.
 */
using Ferrox.Net;

namespace Pavik.Game.Tests;

public sealed class BinaryStreamTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// With 12 of the 16 bytes read, their space takes the new byte. With none read, the capacity
    /// doubles to 32, which is logged.
    /// </summary>
    [Theory]
    [InlineData(12, 16)]
    [InlineData(0, 32)]
    public void AStreamReusesTheSpaceOfReadBytesBeforeItGrows(int read, int capacity)
    {
        var bytes = Enumerable.Range(0, 16).Select(static number => (byte)number).ToArray();
        var stream = new BinaryStream(bytes, read, bytes.Length);
        stream.Append(99);
        Assert.Equal(capacity, stream.Capacity);
        Assert.Equal([.. Enumerable.Range(read, 16 - read).Select(static number => (byte)number), 99], stream.toArray());
        Assert.Equal(capacity > 16, game.LogLines.Any(static line => line.Contains("缓冲区扩容，现有容量：, 32")));
    }

    [Fact]
    public void IntegersAreBigEndianAndFloatsLittleEndian()
    {
        var stream = new BinaryStream(0);
        stream.MarshalShort(-2);
        stream.MarshalInt(10000);
        stream.MarshalFloat(1);
        stream.MarshalBool(true);
        // 10000 is 0x2710, so its bytes end in 39.16; 1.0 is 0x3F800000, stored from its lowest
        // byte.
        Assert.Equal("255.254.0.0.39.16.0.0.128.63.1", stream.ToString());
        Assert.Equal(-2, stream.UnmarshalShort());
        stream.AddReadIndex(4);
        Assert.Equal(1, stream.UnmarshalFloat());
        // Only one byte is left. The failed read must not consume it, because the bool is read
        // from it next.
        Assert.Throws<InvalidDataException>(() => stream.UnmarshalShort());
        Assert.True(stream.UnmarshalBool());
    }
}
