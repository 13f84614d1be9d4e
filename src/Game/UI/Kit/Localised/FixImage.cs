namespace Proj_pavik;

/// <summary>A sprite of a template in one language.</summary>
[TemplateRecord]
public sealed class FixImage : LanguageChoice
{
    public Sprite? sprite;
}
