using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>Finds the glyph for each character of a font in one language, and remembers it.</summary>
internal sealed class GlyphFinder(Font font, string language, FontFaceCache faces)
{
    // Ideographs and their punctuation begin here.
    private const int FirstIdeograph = 0x2E80;

    private readonly Dictionary<int, Glyph> glyphCache = [];
    private readonly string language = language;

    // In the order of the search: first the entry for letters that all languages share, then the one for the present language, then all others.
    private readonly LanguageFontFamilies[] families = [.. font.Families.OrderBy(entry => GetLanguageRank(entry.Language, language))];

    private readonly bool isIdeographicLanguage = language is ['z', 'h', ..] or ['j', 'a', ..];
    private readonly string firstFamilyName = font.Families.SelectMany(static entry => entry.Names).FirstOrDefault("");
    private readonly float maxAverageLetterWidth = font.MaxAverageLetterWidth;

    public Glyph Find(int codePoint, TextStyle style)
    {
        ref var glyph = ref CollectionsMarshal.GetValueRefOrAddDefault(glyphCache, codePoint | (int)style << 24, out var isKnown);
        if (!isKnown)
            glyph = FindUncached(codePoint, style);
        return glyph;
    }

    private static int GetLanguageRank(string entry, string language)
    {
        if (entry.Length == 0)
            return 0;
        return language.StartsWith(entry, StringComparison.OrdinalIgnoreCase) ? 1 : 2;
    }

    /// <summary>Whether a character is a quote, dash or dot that is as wide as an ideograph in Chinese and Japanese texts.</summary>
    private static bool IsSharedPunctuation(int codePoint) => codePoint is 0xB7 or >= 0x2010 and <= 0x2027;

    private Glyph FindUncached(int codePoint, TextStyle style)
    {
        var skipsShared = isIdeographicLanguage && IsSharedPunctuation(codePoint);
        // Ideographs are equally wide in all typefaces.
        var width = skipsShared || codePoint >= FirstIdeograph || faces.FindByFamily(firstFamilyName, style, 0) is not null ? 0 : maxAverageLetterWidth;
        foreach (var entry in families)
            if (!(skipsShared && entry.Language.Length == 0) && FindFace(entry, style, width) is { } face && face.TryFindGlyph(codePoint, out var glyph))
                return glyph;
        (faces.FindByCharacter(codePoint, style, language, width) ?? faces.GetSystemDefault(style, width)).TryFindGlyph(codePoint, out var other);
        return other;
    }

    private FontFace? FindFace(LanguageFontFamilies entry, TextStyle style, float width)
    {
        foreach (var name in entry.Names)
            if (faces.FindByFamily(name, style, width) is { } face)
                return face;
        return null;
    }
}
