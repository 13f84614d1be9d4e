namespace Pavik.Engine;

/// <summary>Families to look for on the player's system, the most wanted first; the first one found is used.</summary>
[TemplateRecord]
public sealed class LanguageFontFamilies
{
    /// <summary>The language for which the families are meant; empty for the letters and digits that all languages share.</summary>
    public string Language = "";

    public List<string> Names = [];

    public LanguageFontFamilies() { }

    public LanguageFontFamilies(string language, params ReadOnlySpan<string> names)
    {
        Language = language;
        Names.AddRange(names);
    }
}
