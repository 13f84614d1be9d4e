using SkiaSharp;

namespace Pavik.Engine;

/// <summary>The system's typefaces that have been asked for, each opened only once for each style.</summary>
internal sealed class FontFaces
{
    private readonly SKFontManager system = SKFontManager.Default;
    private readonly Dictionary<(string Family, TextStyle Style), FontFace?> known = [];
    private int faceCount;

    /// <summary>Finds a typeface by the name of its family; null when the system has no such family.</summary>
    public FontFace? Find(string family, TextStyle style)
    {
        if (!known.TryGetValue((family, style), out var face))
            face = Open(family, system.MatchFamily(family, SystemStyle(style)), style);
        return face;
    }

    /// <summary>Finds any typeface of the system that has the character; null when there is none.</summary>
    public FontFace? FindFor(int codePoint, TextStyle style, string language)
    {
        if (system.MatchCharacter(null, SystemStyle(style), [language], codePoint) is not { } typeface)
            return null;
        return known.GetValueOrDefault((typeface.FamilyName, style)) ?? Open(typeface.FamilyName, typeface, style);
    }

    /// <summary>The typeface that the system uses by default; on a system without fonts it has no glyphs.</summary>
    public FontFace GetAny(TextStyle style)
    {
        if (known.GetValueOrDefault(("", style)) is { } face)
            return face;
        if (system.FontFamilyCount == 0)
            Log.Error("This system has no fonts, so texts cannot be seen; install one, such as DejaVu or Noto, and start again.");
        return Open("", SKTypeface.Default, style)!;
    }

    private static SKFontStyle SystemStyle(TextStyle style) => new(
        style.HasFlag(TextStyle.Bold) ? SKFontStyleWeight.Bold : SKFontStyleWeight.Normal,
        SKFontStyleWidth.Normal,
        style.HasFlag(TextStyle.Italic) ? SKFontStyleSlant.Italic : SKFontStyleSlant.Upright);

    private FontFace? Open(string family, SKTypeface? typeface, TextStyle style)
        => known[(family, style)] = typeface is null ? null : new FontFace(faceCount++, typeface, style);
}
