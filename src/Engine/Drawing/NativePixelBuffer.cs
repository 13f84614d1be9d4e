using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>The pixels of a loaded texture, in memory that is freed as soon as the graphics card has them, and not with a later garbage collection.</summary>
internal sealed unsafe class NativePixelBuffer(int length)
{
    private byte* bytes = (byte*)NativeMemory.Alloc((nuint)length);

    ~NativePixelBuffer() => NativeMemory.Free(bytes);

    public bool IsFreed => bytes is null;

    public Span<byte> Bytes => new(bytes, length);

    public void Free()
    {
        NativeMemory.Free(bytes);
        bytes = null;
        GC.SuppressFinalize(this);
    }
}
