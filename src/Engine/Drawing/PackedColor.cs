namespace Pavik.Engine;

/// <summary>Arithmetic on colours of four bytes, see <see cref="Color.PackedRgba"/>.</summary>
internal static class PackedColor
{
    public const uint White = 0xFFFFFFFF;

    public static bool IsTransparent(uint color) => color >> 24 == 0;

    public static uint Multiply(uint left, uint right)
        => MultiplyChannel(left, right, 0) | MultiplyChannel(left, right, 8) | MultiplyChannel(left, right, 16) | MultiplyChannel(left, right, 24);

    /// <summary>The first colour, its alpha multiplied by that of the second.</summary>
    public static uint MultiplyAlpha(uint color, uint by) => Multiply(color, by | 0x00FFFFFF);

    private static uint MultiplyChannel(uint left, uint right, int shift)
        => ((left >> shift & 255) * (right >> shift & 255) + 127) / 255 << shift;
}
