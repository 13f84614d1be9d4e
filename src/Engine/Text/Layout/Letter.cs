namespace Pavik.Engine;

/// <summary>A character as it will be drawn, measured in shares of the text's font size.</summary>
/// <param name="Glyph">None for blanks, line ends and the second half of a pair.</param>
/// <param name="Size">What a size tag makes of the font size.</param>
/// <param name="Color">Set by a tag; none takes the colour of the text.</param>
internal readonly record struct Letter(char Character, Glyph? Glyph, float Advance, float Size, uint? Color);
