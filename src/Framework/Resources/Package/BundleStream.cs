namespace Ferrox;

/// <summary>Reads a bundle's file in which each byte was changed with a key, and restores the original bytes.</summary>
public sealed class BundleStream : FileStream
{
    public const byte KEY = 0x5A;

    public BundleStream(string path, FileMode mode, FileAccess access, FileShare share) : base(path, mode, access, share) { }

    public BundleStream(string path, FileMode mode) : base(path, mode) { }

    public override int Read(byte[] buffer, int offset, int count)
    {
        var read = base.Read(buffer, offset, count);
        ApplyKey(buffer.AsSpan(offset, read));
        return read;
    }

    // FileStream copies without calling Read, so the bytes would not be decoded.
    public override void CopyTo(Stream destination, int bufferSize)
    {
        var buffer = new byte[bufferSize];
        for (int read; (read = Read(buffer, 0, bufferSize)) > 0;)
            destination.Write(buffer, 0, read);
    }

    /// <summary>Changes the bytes with the key. A second call restores them.</summary>
    internal static void ApplyKey(Span<byte> bytes)
    {
        foreach (ref var one in bytes)
            one ^= KEY;
    }
}
