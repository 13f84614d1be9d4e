namespace Pavik.Engine;

/// <summary>A colour that takes the place of others.</summary>
[TemplateRecord]
public sealed class TextColor
{
    public Color Shown;
    public Color[] InPlaceOf = [];
}
