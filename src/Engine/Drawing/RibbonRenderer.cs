namespace Pavik.Engine;

/// <summary>Base class of lines and trails: their widths, their colours, and how the material's texture runs along them.</summary>
public abstract class RibbonRenderer : Renderer
{
    [field: TemplateField]
    public float StartWidth { get; set; } = 1;

    [field: TemplateField]
    public float EndWidth { get; set; } = 1;

    [field: TemplateField]
    public Color StartColor { get; set; } = Color.White;

    [field: TemplateField]
    public Color EndColor { get; set; } = Color.White;

    /// <summary>How often the texture repeats in each unit of length; 0 stretches it once from start to end.</summary>
    [field: TemplateField]
    public float TilesPerUnit { get; set; }
}
