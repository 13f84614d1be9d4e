namespace Proj_pavik;

/// <summary>The sprite that a template shows in one language.</summary>
[TemplateRecord]
public sealed class FixImage : LanguageVariant
{
    public Sprite? sprite;
}
