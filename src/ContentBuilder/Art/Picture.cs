namespace Pavik.ContentBuilder;

/// <summary>A picture as RGBA pixels with premultiplied alpha, from the top row to the bottom.</summary>
internal sealed record Picture(int Width, int Height, byte[] Pixels)
{
    public Picture(int width, int height) : this(width, height, new byte[width * height * 4]) { }

    /// <summary>The pixels of a row, from x on.</summary>
    public Span<byte> GetRow(int x, int y, int width) => Pixels.AsSpan((y * Width + x) * 4, width * 4);
}
