namespace Pavik.Engine;

/// <summary>Where a glyph lies in the atlas, and its place around the glyph's origin in pixels, y up.</summary>
internal readonly record struct GlyphImage(Rect AreaAroundOrigin, Vector2 UvMin, Vector2 UvMax, int BandIndex);
