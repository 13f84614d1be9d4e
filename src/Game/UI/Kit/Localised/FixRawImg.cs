namespace Proj_pavik;

/// <summary>The texture that a template shows in one language.</summary>
[TemplateRecord]
public sealed class FixRawImg : LanguageVariant
{
    public Texture? sprite;
}
