namespace Pavik.Engine;

/// <summary>A glyph's own part of the texture, inside a quad that was enlarged around it.</summary>
public readonly record struct GlyphArea(Vector2 UvMin, Vector2 UvMax, bool IsShadow);
