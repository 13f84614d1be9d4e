namespace Proj_pavik;

/// <summary>How a <see cref="TextColorHandle"/> looks in one state.</summary>
[TemplateRecord]
public sealed class TextState
{
    public int StateId;
    public Color TextColor = Color.White;
    public Color OutLineColor = Color.White;
    public float OutLineWidth;

    /// <summary>None keeps the words.</summary>
    public string TextKey = "";

    public Image? ChangeImg;

    /// <summary>None keeps the picture.</summary>
    public string ImgName = "";
}
