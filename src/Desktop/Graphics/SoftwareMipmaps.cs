using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>Makes mipmaps for software drivers, which would draw each one as a picture of its own, and keep the texture's memory long after its end.</summary>
internal static unsafe class SoftwareMipmaps
{
    private const ulong EvenBytesMask = 0x00FF00FF00FF00FF;
    private const ulong RoundingBias = 0x0002000200020002;

    /// <summary>Makes the mipmaps of the texture that is bound, and uploads them.</summary>
    public static void Upload(GL gl, ReadOnlySpan<byte> pixels, int width, int height)
    {
        if (width == 1 && height == 1)
            return;
        var copy = (uint*)NativeMemory.Alloc((nuint)(HalveLength(width) * HalveLength(height)), sizeof(uint));
        fixed (byte* whole = pixels)
        {
            var source = (uint*)whole;
            for (var level = 1; width > 1 || height > 1; level++)
            {
                // From the second copy on, source and target are the same memory; each pixel is read before it is overwritten.
                Downsample(source, width, height, copy);
                source = copy;
                (width, height) = (HalveLength(width), HalveLength(height));
                gl.TexImage2D(TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0,
                    PixelFormat.Rgba, PixelType.UnsignedByte, copy);
            }
        }

        NativeMemory.Free(copy);
    }

    private static int HalveLength(int length) => Math.Max(1, length / 2);

    private static void Downsample(uint* source, int width, int height, uint* target)
    {
        var shrunk = HalveLength(width);
        for (var y = 0; y < HalveLength(height); y++, target += shrunk)
        {
            var upper = source + (long)2 * y * width;
            var lower = height > 1 ? upper + width : upper;
            var x = 0;
            for (; x <= shrunk - Vector128<uint>.Count; x += Vector128<uint>.Count)
            {
                var upperPairs = (ulong*)(upper + 2 * x);
                var lowerPairs = (ulong*)(lower + 2 * x);
                var left = AveragePixels(Vector128.Load(upperPairs), Vector128.Load(lowerPairs));
                var right = AveragePixels(Vector128.Load(upperPairs + Vector128<ulong>.Count), Vector128.Load(lowerPairs + Vector128<ulong>.Count));
                Vector128.Narrow(left, right).Store(target + x);
            }

            for (; x < shrunk; x++)
            {
                var next = width > 1 ? 1 : 0;
                target[x] = (uint)AveragePixels(
                    Vector128.CreateScalar(upper[2 * x] | (ulong)upper[2 * x + next] << 32),
                    Vector128.CreateScalar(lower[2 * x] | (ulong)lower[2 * x + next] << 32)).ToScalar();
            }
        }
    }

    // Mixes two pixels and the two below them into one, in the lower half of each lane. Each colour has 16 bits meanwhile, so that the sum fits.
    private static Vector128<ulong> AveragePixels(Vector128<ulong> upper, Vector128<ulong> lower)
    {
        var mask = Vector128.Create(EvenBytesMask);
        var even = (upper & mask) + (lower & mask);
        var odd = (upper >> 8 & mask) + (lower >> 8 & mask);
        even = (even + (even >> 32) + Vector128.Create(RoundingBias)) >> 2 & mask;
        odd = (odd + (odd >> 32) + Vector128.Create(RoundingBias)) >> 2 & mask;
        return (even | odd << 8) & Vector128.Create((ulong)uint.MaxValue);
    }
}
