namespace Pavik.Engine;

/// <summary>A glyph that has its place in the atlas but is not drawn yet.</summary>
/// <param name="X">The cell's upper left pixel in the atlas.</param>
/// <param name="GlyphOrigin">The glyph's origin, measured from the cell's upper left, y down.</param>
internal readonly record struct GlyphCell(Glyph Glyph, int FontSize, int BandIndex, int X, int Y, int Width, int Height, Vector2 GlyphOrigin);
