namespace Pavik.Engine;

/// <summary>Where a bundle's bytes lie: in a file from some place on, or in memory.</summary>
internal sealed class BundleSource
{
    private readonly string path = "";
    private readonly long offset;
    private readonly byte[]? memory;

    public BundleSource(string path, long offset)
    {
        this.path = path;
        this.offset = offset;
    }

    public BundleSource(byte[] memory) => this.memory = memory;

    public bool IsFile => memory is null;

    public bool IsSameAs(BundleSource other) => memory == other.memory && path == other.path && offset == other.offset;

    /// <exception cref="IOException">Also when the bytes end too early.</exception>
    public byte[] Read(long at, int length)
    {
        var bytes = new byte[length];
        using var stream = Open(at, length);
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Opens a part of the bytes, for reading piece by piece.</summary>
    /// <exception cref="IOException">Also when the bytes end too early.</exception>
    public Stream Open(long at, int length)
    {
        if (memory is not null)
        {
            if (at + length > memory.Length)
                throw CreateTruncationException();
            return new MemoryStream(memory, (int)at, length, writable: false);
        }

        var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0) { Position = offset + at };
        if (offset + at + length <= file.Length)
            return file;
        file.Dispose();
        throw CreateTruncationException();
    }

    public override string ToString()
    {
        if (memory is not null)
            return $"{memory.Length} bytes in memory";
        return offset == 0 ? path : $"{path} from byte {offset}";
    }

    private static EndOfStreamException CreateTruncationException() => new("its data ends too early");
}
