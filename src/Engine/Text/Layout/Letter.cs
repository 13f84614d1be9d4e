namespace Pavik.Engine;

/// <summary>A character as it will be drawn, measured in shares of the text's font size.</summary>
/// <param name="Glyph">Null for blanks, line ends and the second half of a pair.</param>
/// <param name="SizeFactor">The letter's size, as a factor of the font size; only a size tag makes it other than 1.</param>
/// <param name="Color">The colour that a tag sets; if this is null, the letter has the colour of the text.</param>
internal readonly record struct Letter(char Character, Glyph? Glyph, float Advance, float SizeFactor, uint? Color);
