namespace Proj_pavik;

/// <summary>One layer of a beam.</summary>
[TemplateRecord]
public sealed class LaserRender
{
    public Renderer? render;

    /// <summary>How often the pattern of this layer repeats in a unit of length.</summary>
    public float k;
}
