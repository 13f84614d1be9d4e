namespace Ferrox;

/// <summary>A file whose bytes were each changed with a key, as they were before.</summary>
public sealed class BundleStream : FileStream
{
    public const byte KEY = 0x5A;

    public BundleStream(string path, FileMode mode, FileAccess access, FileShare share) : base(path, mode, access, share) { }

    public BundleStream(string path, FileMode mode) : base(path, mode) { }

    public override int Read(byte[] buffer, int offset, int count)
    {
        var read = base.Read(buffer, offset, count);
        Apply(buffer.AsSpan(offset, read));
        return read;
    }

    // The base class would copy past Read.
    public override void CopyTo(Stream destination, int bufferSize)
    {
        var buffer = new byte[bufferSize];
        for (int read; (read = Read(buffer, 0, bufferSize)) > 0;)
            destination.Write(buffer, 0, read);
    }

    /// <summary>Changes the bytes, or changes them back.</summary>
    internal static void Apply(Span<byte> bytes)
    {
        foreach (ref var one in bytes)
            one ^= KEY;
    }
}
