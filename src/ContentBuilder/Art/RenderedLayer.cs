namespace Pavik.ContentBuilder;

/// <summary>The picture of a layer, cropped to its visible part.</summary>
/// <param name="Scale">The number of pixels for each unit of the drawing.</param>
/// <param name="Pivot">The position of the whole drawing's middle in this picture, measured from the lower left as a part of the picture's size.</param>
internal readonly record struct RenderedLayer(Picture Picture, float Scale, Vector2 Pivot)
{
    // Pixels up to this alpha count as empty when the picture is cropped. They are invisible, but would make the picture of a glow several times as large.
    private const byte MaxEmptyAlpha = 2;

    public static RenderedLayer Draw(VectorDrawing drawing, float scale)
    {
        var whole = drawing.Draw(scale);
        var (left, top, right, bottom) = (whole.Width, whole.Height, 0, 0);
        for (var y = 0; y < whole.Height; y++)
        {
            var row = whole.GetRow(0, y, whole.Width);
            for (var x = 0; x < whole.Width; x++)
            {
                if (row[x * 4 + 3] <= MaxEmptyAlpha)
                    continue;
                (left, right) = (Math.Min(left, x), Math.Max(right, x + 1));
                (top, bottom) = (Math.Min(top, y), y + 1);
            }
        }

        if (right == 0)
            return new RenderedLayer(new Picture(0, 0), scale, default);
        var cut = new Picture(right - left, bottom - top);
        for (var y = 0; y < cut.Height; y++)
            whole.GetRow(left, top + y, cut.Width).CopyTo(cut.GetRow(0, y, cut.Width));
        return new RenderedLayer(cut, scale, new Vector2((whole.Width / 2f - left) / cut.Width, (bottom - whole.Height / 2f) / cut.Height));
    }
}
