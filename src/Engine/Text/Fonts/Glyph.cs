namespace Pavik.Engine;

/// <summary>The shape that shows a character, measured in shares of the font size.</summary>
/// <param name="Advance">The distance from the glyph's origin to that of the next one.</param>
/// <param name="Bounds">The box around the shape, from its origin on the baseline; empty for a blank.</param>
internal readonly record struct Glyph(FontFace Face, ushort Index, float Advance, Rect Bounds);
