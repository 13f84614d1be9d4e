namespace Pavik.Engine;

/// <summary>Glyphs of about one height, side by side.</summary>
internal struct GlyphShelf
{
    public int Y;
    public int Height;
    public int Right;

    /// <summary>The graphics card knows the shelf up to here.</summary>
    public int AppliedRight;
}
