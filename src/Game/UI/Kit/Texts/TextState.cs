namespace Proj_pavik;

/// <summary>The colours, words and picture of a <see cref="TextColorHandle"/> in one state.</summary>
[TemplateRecord]
public sealed class TextState
{
    public int StateId;
    public Color TextColor = Color.White;
    public Color OutLineColor = Color.White;
    public float OutLineWidth;

    /// <summary>The key of the text; if it is empty, the words don't change.</summary>
    public string TextKey = "";

    public Image? ChangeImg;

    /// <summary>The name of the picture; if it is empty, the picture doesn't change.</summary>
    public string ImgName = "";
}
