using SkiaSharp;

namespace Pavik.Engine;

/// <summary>The system's typefaces that have been asked for, each opened only once for each style.</summary>
internal sealed class FontFaceCache
{
    private readonly SKFontManager fontManager = SKFontManager.Default;
    private readonly Dictionary<(string Family, TextStyle Style, float LetterWidth), FontFace?> openedFaces = [];
    private int faceCount;

    /// <summary>Finds a typeface by the name of its family; null when the system has no such family.</summary>
    /// <param name="letterWidth">How wide its letters may be on average, in shares of the font size; 0 for any width.</param>
    public FontFace? FindByFamily(string family, TextStyle style, float letterWidth)
    {
        if (!openedFaces.TryGetValue((family, style, letterWidth), out var face))
            face = Open(family, fontManager.MatchFamily(family, ToSystemStyle(style)), style, letterWidth);
        return face;
    }

    /// <summary>Finds any typeface of the system that has the character; null when there is none.</summary>
    /// <inheritdoc cref="FindByFamily"/>
    public FontFace? FindByCharacter(int codePoint, TextStyle style, string language, float letterWidth)
    {
        if (fontManager.MatchCharacter(null, ToSystemStyle(style), [language], codePoint) is not { } typeface)
            return null;
        return openedFaces.GetValueOrDefault((typeface.FamilyName, style, letterWidth)) ?? Open(typeface.FamilyName, typeface, style, letterWidth);
    }

    /// <summary>The typeface that the system uses by default; on a system without fonts it has no glyphs.</summary>
    /// <inheritdoc cref="FindByFamily"/>
    public FontFace GetSystemDefault(TextStyle style, float letterWidth)
    {
        if (openedFaces.GetValueOrDefault(("", style, letterWidth)) is { } face)
            return face;
        if (fontManager.FontFamilyCount == 0)
            Log.Error("This system has no fonts, so texts cannot be seen; install one, such as DejaVu or Noto, and start again.");
        var typeface = SKTypeface.Default;
        // Some Linux systems have fonts but no default one. Without a font, unknown characters would take no room; with any font, they are shown as boxes.
        if (typeface.GlyphCount == 0 && fontManager.FontFamilyCount > 0)
            typeface = fontManager.MatchFamily(fontManager.GetFamilyName(0), ToSystemStyle(style)) ?? typeface;
        return Open("", typeface, style, letterWidth)!;
    }

    private static SKFontStyle ToSystemStyle(TextStyle style) => new(
        style.HasFlag(TextStyle.Bold) ? SKFontStyleWeight.Bold : SKFontStyleWeight.Normal,
        SKFontStyleWidth.Normal,
        style.HasFlag(TextStyle.Italic) ? SKFontStyleSlant.Italic : SKFontStyleSlant.Upright);

    private FontFace? Open(string family, SKTypeface? typeface, TextStyle style, float letterWidth)
        => openedFaces[(family, style, letterWidth)] = typeface is null ? null : new FontFace(faceCount++, typeface, style, letterWidth);
}
