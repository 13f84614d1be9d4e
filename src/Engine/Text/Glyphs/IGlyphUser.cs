namespace Pavik.Engine;

/// <summary>Something that shows text: from frame to frame it keeps quads that show parts of the glyph atlas.</summary>
internal interface IGlyphUser
{
    /// <summary>One bit for each band of the atlas that the quads show.</summary>
    uint UsedBandMask { get; }

    /// <summary>Brings the quads up to date, so that drawing finds all glyphs in their place.</summary>
    void PrepareGlyphs();

    /// <summary>Called when the quads must be made anew, for example because a used band was emptied.</summary>
    void InvalidateGlyphs();
}
