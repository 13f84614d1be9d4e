using System.IO.Compression;

namespace Pavik.Engine;

/// <summary>
/// Reads and writes bundle files: a header with the file's signature and version, the list of the assets, then each asset's bytes.
/// The list and the assets are compressed with zlib, whose checksums show if they are damaged.
/// </summary>
internal static class BundleSerializer
{
    public const int FormatVersion = 3;

    private const int Signature = 0x4B565042;
    private const int HeaderLength = 12;

    public static byte[] Write(string name, IReadOnlyList<(string Name, AssetKind Kind, string File, byte[] Bytes)> assets)
    {
        var list = new MemoryStream();
        var body = new MemoryStream();
        using (var writer = new BinaryWriter(list))
        {
            writer.Write(name);
            writer.Write(assets.Count);
            foreach (var asset in assets)
            {
                var packed = Compress(asset.Bytes);
                writer.Write(asset.Name);
                writer.Write(asset.Kind.Name);
                writer.Write(asset.File);
                writer.Write(asset.Bytes.Length);
                writer.Write(packed.Length);
                body.Write(packed);
            }
        }

        var packedList = Compress(list.ToArray());
        return
        [
            .. BitConverter.GetBytes(Signature),
            .. BitConverter.GetBytes(FormatVersion),
            .. BitConverter.GetBytes(packedList.Length),
            .. packedList,
            .. body.ToArray(),
        ];
    }

    /// <summary>
    /// Finds where the bundle begins in the file: at its start, or after the meaningless bytes that builds for players may put there.
    /// If the file cannot be read, opening the bundle will fail.
    /// </summary>
    public static BundleSource FindBundleInFile(string path)
    {
        var plain = new BundleSource(path, 0);
        try
        {
            return BitConverter.ToInt32(plain.Read(0, sizeof(int))) == Signature ? plain : new BundleSource(path, Bundle.LeadingPaddingLength);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return plain;
        }
    }

    /// <exception cref="InvalidDataException">Says why these bytes are no bundle.</exception>
    /// <exception cref="IOException"/>
    public static (string Name, List<BundleEntry> Entries) Read(BundleSource source)
    {
        var header = source.Read(0, HeaderLength).AsSpan();
        if (BitConverter.ToInt32(header) != Signature)
            throw new InvalidDataException("it is not a bundle");
        if (BitConverter.ToInt32(header[4..]) != FormatVersion)
            throw new InvalidDataException("it was built for another version of the game");
        var listLength = BitConverter.ToInt32(header[8..]);
        using var reader = new BinaryReader(DecompressAssetList(source, listLength));
        var name = reader.ReadString();
        var entries = new List<BundleEntry>();
        var at = HeaderLength + (long)listLength;
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            var assetName = reader.ReadString();
            var kind = AssetKinds.FindByName(reader.ReadString());
            var file = reader.ReadString();
            var length = reader.ReadInt32();
            var packedLength = reader.ReadInt32();
            entries.Add(new BundleEntry(source, assetName, kind, file, length, at, packedLength));
            at += packedLength;
        }

        return (name, entries);
    }

    /// <param name="length">The number of unpacked bytes.</param>
    /// <exception cref="IOException"/>
    public static AssetByteReader Decompress(BundleSource source, long at, int packedLength, int length)
        => new(new ZLibStream(source.Open(at, packedLength), CompressionMode.Decompress), length);

    private static MemoryStream DecompressAssetList(BundleSource source, int packedLength)
    {
        try
        {
            // Reads up to the end, because the checksum is only compared there.
            var bytes = new MemoryStream();
            using var stream = new ZLibStream(source.Open(HeaderLength, packedLength), CompressionMode.Decompress);
            stream.CopyTo(bytes);
            bytes.Position = 0;
            return bytes;
        }
        catch (InvalidDataException)
        {
            throw new InvalidDataException("it is damaged");
        }
    }

    private static byte[] Compress(byte[] bytes)
    {
        var packed = new MemoryStream();
        using (var stream = new ZLibStream(packed, CompressionLevel.Optimal))
            stream.Write(bytes);
        return packed.ToArray();
    }
}
