namespace Proj_pavik;

/// <summary>A text of a template in one language.</summary>
[TemplateRecord]
public sealed class FixLang : LanguageChoice
{
    public string text = "";
}
