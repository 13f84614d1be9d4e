namespace Proj_pavik;

/// <summary>The text that a template shows in one language.</summary>
[TemplateRecord]
public sealed class FixLang : LanguageVariant
{
    public string text = "";
}
