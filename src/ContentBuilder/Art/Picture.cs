namespace Pavik.ContentBuilder;

/// <summary>Premultiplied RGBA pixels, top row first.</summary>
internal sealed record Picture(int Width, int Height, byte[] Pixels)
{
    public Picture(int width, int height) : this(width, height, new byte[width * height * 4]) { }

    /// <summary>The row's pixels from x on.</summary>
    public Span<byte> Row(int x, int y, int width) => Pixels.AsSpan((y * Width + x) * 4, width * 4);
}
