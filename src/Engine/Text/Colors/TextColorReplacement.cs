namespace Pavik.Engine;

/// <summary>A colour that texts show in place of some others.</summary>
[TemplateRecord]
public sealed class TextColorReplacement
{
    public Color DisplayedColor;
    public Color[] ReplacedColors = [];
}
