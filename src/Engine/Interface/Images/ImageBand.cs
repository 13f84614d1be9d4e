namespace Pavik.Engine;

/// <summary>A column or row of an image, with the part of the texture that it shows. An image is drawn as the quads where its columns and rows cross.</summary>
internal readonly record struct ImageBand(float Start, float End, float UvStart, float UvEnd, bool IsMiddle)
{
    /// <summary>The most bands that an image can have along one axis.</summary>
    public const int MaxCount = MaxTiles + 2;

    private const int MaxTiles = 100;

    /// <summary>Cuts an image into columns or rows and returns their number.</summary>
    public static int SplitIntoBands(Span<ImageBand> bands, in ImageShape shape, int axis)
    {
        var from = shape.Area.Min[axis];
        var length = shape.Area.Size[axis];
        var sprite = shape.Sprite;
        if (sprite is null || shape.Kind is ImageKind.Simple or ImageKind.Filled)
        {
            bands[0] = new ImageBand(from, from + length, sprite?.UvMin[axis] ?? axis, sprite?.UvMax[axis] ?? 1 - axis, IsMiddle: false);
            return 1;
        }

        var count = 0;
        var uvStart = sprite.UvMin[axis];
        var uvPerPixel = (sprite.UvMax[axis] - uvStart) / sprite.Size[axis];
        var unitsPerPixel = shape.UnitsPerSpriteUnit / sprite.PixelsPerUnit;
        var before = sprite.Border[axis];
        var after = sprite.Border[axis + 2];
        var middle = sprite.Size[axis] - before - after;
        // If the rectangle is smaller than both borders together, both shrink by the same factor.
        var borders = (before + after) * unitsPerPixel;
        var squeeze = borders > length ? length / borders : 1;
        var space = length - borders * squeeze;
        if (before > 0)
            bands[count++] = CreateNextBand(before * unitsPerPixel * squeeze, 0, before, isMiddle: false);
        if (middle > 0)
        {
            var tile = shape.Kind == ImageKind.Tiled ? Math.Max(middle * unitsPerPixel, space / MaxTiles) : space;
            var tiles = tile > 0 ? (int)MathF.Ceiling(space / tile - 0.001f) : 0;
            for (var i = 0; i < tiles; i++)
            {
                var share = Math.Min(1, space / tile - i);
                bands[count++] = CreateNextBand(tile * share, before, middle * share, isMiddle: true);
            }
        }

        if (after > 0)
            bands[count++] = CreateNextBand(after * unitsPerPixel * squeeze, before + middle, after, isMiddle: false);
        return count;

        ImageBand CreateNextBand(float units, float pixel, float pixels, bool isMiddle)
        {
            var band = new ImageBand(from, from + units, uvStart + pixel * uvPerPixel, uvStart + (pixel + pixels) * uvPerPixel, isMiddle);
            from = band.End;
            return band;
        }
    }

    /// <summary>Returns the band shortened to a share of its length; its low or its high end stays where it is.</summary>
    public ImageBand WithFillAmount(float amount, bool fromHighEnd) => fromHighEnd
        ? this with { Start = float.Lerp(End, Start, amount), UvStart = float.Lerp(UvEnd, UvStart, amount) }
        : this with { End = float.Lerp(Start, End, amount), UvEnd = float.Lerp(UvStart, UvEnd, amount) };
}
