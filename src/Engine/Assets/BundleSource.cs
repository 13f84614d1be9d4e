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
    public ReadOnlyMemory<byte> Read(long at, int length)
    {
        if (memory is not null)
            return at + length <= memory.Length ? memory.AsMemory((int)at, length) : throw new EndOfStreamException("it ends too early");
        using var file = File.OpenHandle(path);
        if (offset + at + length > RandomAccess.GetLength(file))
            throw new EndOfStreamException("it ends too early");
        var bytes = new byte[length];
        for (var read = 0; read < length;)
            read += RandomAccess.Read(file, bytes.AsSpan(read), offset + at + read);
        return bytes;
    }

    public override string ToString() => memory is not null ? $"{memory.Length} bytes in memory" : offset == 0 ? path : $"{path} from byte {offset}";
}
