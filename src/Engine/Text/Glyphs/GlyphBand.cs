using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>A strip across the atlas that is filled shelf by shelf and emptied as a whole.</summary>
internal sealed class GlyphBand(int top, int width, int height)
{
    // The largest share of a shelf's height that a glyph may leave unused; a lower glyph goes to another shelf or begins a new one.
    private const float MaxWastedShare = 0.25f;

    private readonly List<GlyphShelf> shelves = [];
    private int filledHeight;

    /// <summary>The frame in which a glyph of this band was last asked for.</summary>
    public int LastUsedFrame { get; set; }

    public bool TryAllocate(int glyphWidth, int glyphHeight, out int x, out int y)
    {
        x = y = 0;
        var best = -1;
        for (var i = 0; i < shelves.Count; i++)
        {
            var shelf = shelves[i];
            if (glyphHeight <= shelf.Height && glyphHeight >= shelf.Height * (1 - MaxWastedShare) && shelf.Right + glyphWidth <= width
                && (best < 0 || shelf.Height < shelves[best].Height))
                best = i;
        }

        if (best < 0)
        {
            if (filledHeight + glyphHeight > height)
                return false;
            best = shelves.Count;
            shelves.Add(new GlyphShelf { Y = top + filledHeight, Height = glyphHeight });
            filledHeight += glyphHeight;
        }

        ref var chosen = ref CollectionsMarshal.AsSpan(shelves)[best];
        x = chosen.Right;
        y = chosen.Y;
        chosen.Right += glyphWidth;
        return true;
    }

    public void Clear(Texture texture)
    {
        shelves.Clear();
        filledHeight = 0;
        texture.Pixels.Slice(top * width * 4, height * width * 4).Clear();
        texture.ApplyPixelChanges(0, top, width, height);
    }

    public void UploadChanges(Texture texture)
    {
        foreach (ref var shelf in CollectionsMarshal.AsSpan(shelves))
        {
            if (shelf.UploadedRight == shelf.Right)
                continue;
            texture.ApplyPixelChanges(shelf.UploadedRight, shelf.Y, shelf.Right - shelf.UploadedRight, shelf.Height);
            shelf.UploadedRight = shelf.Right;
        }
    }
}
