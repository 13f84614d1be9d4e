/*
 * Checks that packed text survives a round trip and that a cut one raises InvalidDataException
 * instead of giving back part of the text.
 */
namespace Pavik.Game.Tests;

public sealed class CompressionTests
{
    [Fact]
    public void TruncatedCompressedTextIsRejected()
    {
        var text = string.Join(' ', Enumerable.Range(0, 300));
        var packed = Utils_GZipCompress.GZipCompressString(text);
        Assert.Equal(text, Utils_GZipCompress.GZipDecompressString(packed));
        for (var length = 4; length < packed.Length; length += 4)
            Assert.Throws<InvalidDataException>(() => Utils_GZipCompress.GZipDecompressString(packed[..length]));
    }
}
