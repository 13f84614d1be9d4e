namespace Pavik.Engine;

/// <summary>Glyphs of about one height, side by side.</summary>
internal struct GlyphShelf
{
    public int Y;
    public int Height;
    public int Right;

    /// <summary>Up to here, the graphics card already has the shelf's pixels.</summary>
    public int UploadedRight;
}
