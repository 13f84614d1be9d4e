using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Ferrox;

/// <summary>Compresses texts and restores them. A compressed text is UTF-8, then gzip, then Base64; an empty text stays empty.</summary>
public static class Utils_GZipCompress
{
    // The game's own texts are much smaller. The limit keeps a text from outside from filling the memory.
    private const int MaxDecompressedBytes = 64 << 20;

    // The length of gzip's header and trailer together.
    private const int MinCompressedBytes = 18;

    public static string GZipCompressString(string? text)
        => string.IsNullOrEmpty(text) ? "" : Convert.ToBase64String(Compress(Encoding.UTF8.GetBytes(text)));

    /// <exception cref="FormatException">The text is not Base64.</exception>
    /// <exception cref="InvalidDataException">The bytes are not gzip, lack their end, or unpack to far more than any real text.</exception>
    public static string GZipDecompressString(string? text)
        => string.IsNullOrEmpty(text) ? "" : Encoding.UTF8.GetString(Decompress(Convert.FromBase64String(text)));

    public static string GetDatasetByString(string? text) => GZipDecompressString(text);

    public static byte[] Compress(byte[] bytes)
    {
        using var packed = new MemoryStream();
        using (var writer = new GZipStream(packed, CompressionMode.Compress, leaveOpen: true))
            writer.Write(bytes);
        return packed.ToArray();
    }

    public static byte[] Decompress(byte[] bytes)
    {
        using var reader = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
        using var unpacked = new MemoryStream();
        var buffer = new byte[32768];
        for (var count = reader.Read(buffer); count > 0; count = reader.Read(buffer))
        {
            if (unpacked.Length + count > MaxDecompressedBytes)
                throw new InvalidDataException($"The compressed text unpacks to more than {MaxDecompressedBytes >> 20} MB.");
            unpacked.Write(buffer, 0, count);
        }

        // GZipStream does not notice that bytes are missing at the end, but the last four bytes hold the length of the text.
        if (bytes.Length < MinCompressedBytes || BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(^sizeof(uint))) != unpacked.Length)
            throw new InvalidDataException("The compressed text was cut off.");
        return unpacked.ToArray();
    }
}
