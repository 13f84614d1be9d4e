namespace Pavik.Engine;

/// <summary>The typefaces that texts are set in, by their names on this system, language by language.</summary>
public sealed class Font : Asset
{
    /// <summary>The families in the order of the search; but the entry for the present language is searched right after the one without a language.</summary>
    public List<LanguageFontFamilies> Families = [];

    /// <summary>
    /// The greatest average width of letters on a system without the first family, in shares of the font size.
    /// Pages have no room for wider letters, so these are drawn narrower; 0 leaves all letters as they are.
    /// </summary>
    public float MaxAverageLetterWidth;

    /// <summary>The font of texts that name none.</summary>
    public static Font Default
    {
        get => Runtime.Current.TextSystem.DefaultFont;
        set => Runtime.Current.TextSystem.DefaultFont = value;
    }

    /// <summary>The language of texts, such as "en" or "zh-Hans". It decides the form of characters that several languages write in their own way.</summary>
    public static string TextLanguage
    {
        get => Runtime.Current.TextSystem.Language;
        set => Runtime.Current.TextSystem.Language = value;
    }
}
