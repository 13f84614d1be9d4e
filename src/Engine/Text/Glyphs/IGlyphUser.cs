namespace Pavik.Engine;

/// <summary>Keeps quads that show parts of the glyph atlas from frame to frame.</summary>
internal interface IGlyphUser
{
    /// <summary>One bit for each band of the atlas that the quads speak of.</summary>
    uint UsedBands { get; }

    /// <summary>Brings the quads up to date, so that drawing finds all glyphs in their place.</summary>
    void PrepareGlyphs();

    /// <summary>A used band was emptied; the quads must be made anew.</summary>
    void LoseGlyphs();
}
