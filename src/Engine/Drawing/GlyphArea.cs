namespace Pavik.Engine;

/// <summary>The part of the texture that shows one glyph. The glyph's quad is larger than this part, so that it has room for the outline.</summary>
public readonly record struct GlyphArea(Vector2 UvMin, Vector2 UvMax, bool IsShadow);
