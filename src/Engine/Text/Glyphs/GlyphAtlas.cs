namespace Pavik.Engine;

/// <summary>All drawn glyphs in one texture, so that texts share their draw calls. If it is full, the least used strip (band) is emptied.</summary>
internal sealed class GlyphAtlas(IReadOnlyList<IGlyphUser> users)
{
    private const int TextureWidth = 1024;
    private const int BandHeight = 256;

    // The size of the atlas at the start. It is enough for the home screen and a few battles, because doubling the texture during a fight would delay a frame.
    private const int InitialBandCount = 8;
    private const int MaxBandCount = 16;

    // One clear pixel all around lets edges fade out when the quad is scaled or turned.
    private const int GlyphMargin = 1;

    // Larger letters are drawn at this size and stretched; a band is high enough for the tallest of them.
    private const float MaxAtlasFontSize = 180;
    private const int MaxCellWidth = 2 * BandHeight;

    // From this number of new glyphs on, several cores draw them: a window full of new ideographs would take too long on one.
    // Fewer letters are drawn before other threads would have woken.
    private const int MinGlyphCountForParallelDrawing = 100;

    private readonly Dictionary<ulong, GlyphImage> images = [];
    private readonly List<GlyphBand> bands = [.. CreateBands(0, InitialBandCount)];
    private readonly List<GlyphCell> undrawnCells = [];
    private readonly ThreadLocal<GlyphPainter> painters = new(() => new GlyphPainter(MaxCellWidth, BandHeight));

    public Texture Texture { get; private set; } = new("glyphs", TextureWidth, InitialBandCount * BandHeight);

    /// <summary>The size at which a glyph is drawn if it is to be shown at a given size in pixels; similar sizes share their glyphs.</summary>
    public static int GetAtlasFontSize(float shownSize)
    {
        var size = (int)MathF.Ceiling(Math.Clamp(shownSize, 1, MaxAtlasFontSize) - 0.01f);
        var step = size switch { <= 24 => 1, <= 48 => 2, <= 96 => 4, _ => 12 };
        return (size + step - 1) / step * step;
    }

    /// <summary>Finds a place for the glyph if it has none. Bands that the caller's quads show already stay as they are.</summary>
    /// <param name="usedBands">One bit for each band; that of this glyph's band is added.</param>
    public GlyphImage FindOrPlaceGlyph(in Glyph glyph, int drawnSize, ref uint usedBands)
    {
        var key = (ulong)glyph.Face.Id << 32 | (ulong)glyph.Index << 16 | (uint)drawnSize;
        if (!images.TryGetValue(key, out var image))
        {
            image = PlaceGlyph(glyph, drawnSize, usedBands);
            images.Add(key, image);
        }

        usedBands |= 1u << image.BandIndex;
        bands[image.BandIndex].LastUsedFrame = Time.FrameNumber;
        return image;
    }

    /// <summary>Draws the glyphs that have got a place since the last call, and hands them to the graphics card.</summary>
    public void DrawMissingGlyphs()
    {
        if (undrawnCells.Count == 0)
            return;
        if (undrawnCells.Count < MinGlyphCountForParallelDrawing)
            undrawnCells.ForEach(cell => painters.Value!.Draw(cell, Texture));
        else
            Parallel.For(0, undrawnCells.Count, index => painters.Value!.Draw(undrawnCells[index], Texture));
        undrawnCells.Clear();
        foreach (var band in bands)
            band.UploadChanges(Texture);
    }

    private static IEnumerable<GlyphBand> CreateBands(int from, int to)
        => Enumerable.Range(from, to - from).Select(index => new GlyphBand(index * BandHeight, TextureWidth, BandHeight));

    private GlyphImage PlaceGlyph(in Glyph glyph, int size, uint keptBands)
    {
        var left = (int)MathF.Floor(glyph.Bounds.X * size) - GlyphMargin;
        var bottom = (int)MathF.Floor(glyph.Bounds.Y * size) - GlyphMargin;
        var width = Math.Min((int)MathF.Ceiling(glyph.Bounds.MaxX * size) + GlyphMargin - left, MaxCellWidth);
        var height = Math.Min((int)MathF.Ceiling(glyph.Bounds.MaxY * size) + GlyphMargin - bottom, BandHeight);

        var band = AllocateCell(width, height, keptBands, out var x, out var y);
        undrawnCells.Add(new GlyphCell(glyph, size, band, x, y, width, height, new Vector2(-left, height + bottom)));
        return new GlyphImage(new Rect(left, bottom, width, height), ToUv(x, y + height), ToUv(x + width, y), band);
    }

    private int AllocateCell(int width, int height, uint keptBands, out int x, out int y)
    {
        for (var i = 0; i < bands.Count || TryGrow(); i++)
            if (bands[i].TryAllocate(width, height, out x, out y))
                return i;
        var emptied = FindLeastUsedBand(keptBands);
        ClearBand(emptied);
        bands[emptied].TryAllocate(width, height, out x, out y);
        return emptied;
    }

    /// <summary>Makes the texture twice as high, with the glyphs so far at its top; false when it is as large as it may be.</summary>
    private bool TryGrow()
    {
        if (bands.Count == MaxBandCount)
            return false;
        bands.AddRange(CreateBands(bands.Count, bands.Count * 2));
        var pixels = Texture.Pixels;
        Texture = new Texture(Texture.Name, TextureWidth, bands.Count * BandHeight);
        pixels.CopyTo(Texture.Pixels);
        var half = new Vector2(1, 0.5f);
        foreach (var (key, image) in images)
            images[key] = image with { UvMin = image.UvMin * half, UvMax = image.UvMax * half };
        foreach (var user in users)
            user.InvalidateGlyphs();
        return true;
    }

    /// <summary>The band that the fewest texts show; among equal ones, the one whose glyphs have not been asked for for the longest time.</summary>
    private int FindLeastUsedBand(uint keptBands)
    {
        Span<int> uses = stackalloc int[MaxBandCount];
        foreach (var user in users)
            for (var i = 0; i < bands.Count; i++)
                if ((user.UsedBandMask & 1u << i) != 0)
                    uses[i]++;

        var least = -1;
        var leastUse = (Texts: int.MaxValue, LastFrame: int.MaxValue);
        for (var i = 0; i < bands.Count; i++)
        {
            var isKept = (keptBands & 1u << i) != 0;
            var use = (uses[i], bands[i].LastUsedFrame);
            if (isKept || use.CompareTo(leastUse) >= 0)
                continue;
            least = i;
            leastUse = use;
        }

        // If the current text already fills all bands, the first one is emptied, and the text loses its own beginning.
        return Math.Max(least, 0);
    }

    private void ClearBand(int index)
    {
        bands[index].Clear(Texture);
        undrawnCells.RemoveAll(cell => cell.BandIndex == index);
        foreach (var (key, image) in images)
            if (image.BandIndex == index)
                images.Remove(key);
        foreach (var user in users)
            if ((user.UsedBandMask & 1u << index) != 0)
                user.InvalidateGlyphs();
    }

    private Vector2 ToUv(int x, int y) => new((float)x / TextureWidth, (float)y / Texture.Height);
}
