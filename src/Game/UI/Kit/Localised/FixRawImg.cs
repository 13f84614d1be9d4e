namespace Proj_pavik;

/// <summary>A texture of a template in one language.</summary>
[TemplateRecord]
public sealed class FixRawImg : LanguageChoice
{
    public Texture? sprite;
}
