using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>Finds the glyph for each character of a font in one language, and remembers it.</summary>
internal sealed class GlyphFinder(Font font, string language, FontFaces faces)
{
    private readonly Dictionary<int, Glyph> known = [];
    private readonly string language = language;

    // In the order of the search: first the entry for letters that all languages share, then the one for the present language, then all others.
    private readonly FontFamilies[] families = [.. font.Families.OrderBy(entry => Rank(entry.Language, language))];

    private readonly bool isIdeographic = language is ['z', 'h', ..] or ['j', 'a', ..];

    public Glyph Find(int codePoint, TextStyle style)
    {
        ref var glyph = ref CollectionsMarshal.GetValueRefOrAddDefault(known, codePoint | (int)style << 24, out var isKnown);
        if (!isKnown)
            glyph = Search(codePoint, style);
        return glyph;
    }

    private static int Rank(string entry, string language)
    {
        if (entry.Length == 0)
            return 0;
        return language.StartsWith(entry, StringComparison.OrdinalIgnoreCase) ? 1 : 2;
    }

    /// <summary>Whether a character is a quote, dash or dot that is as wide as an ideograph in Chinese and Japanese texts.</summary>
    private static bool IsSharedPunctuation(int codePoint) => codePoint is 0xB7 or >= 0x2010 and <= 0x2027;

    private Glyph Search(int codePoint, TextStyle style)
    {
        var skipsShared = isIdeographic && IsSharedPunctuation(codePoint);
        foreach (var entry in families)
            if (!(skipsShared && entry.Language.Length == 0) && FindFace(entry, style) is { } face && face.TryFind(codePoint, out var glyph))
                return glyph;
        (faces.FindFor(codePoint, style, language) ?? faces.GetAny(style)).TryFind(codePoint, out var other);
        return other;
    }

    private FontFace? FindFace(FontFamilies entry, TextStyle style)
    {
        foreach (var name in entry.Names)
            if (faces.Find(name, style) is { } face)
                return face;
        return null;
    }
}
