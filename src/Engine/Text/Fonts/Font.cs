namespace Pavik.Engine;

/// <summary>The typefaces that texts are set in, by their names on this system, language by language.</summary>
public sealed class Font : Asset
{
    /// <summary>Asked in this order, but the language that is shown comes right after the entry without one.</summary>
    public List<FontFamilies> Families = [];

    /// <summary>What texts take that name no font.</summary>
    public static Font Default
    {
        get => Runtime.Current.Texts.DefaultFont;
        set => Runtime.Current.Texts.DefaultFont = value;
    }

    /// <summary>A tag such as "en" or "zh-Hans"; characters that several languages write in their own way take its form.</summary>
    public static string Language
    {
        get => Runtime.Current.Texts.Language;
        set => Runtime.Current.Texts.Language = value;
    }
}
