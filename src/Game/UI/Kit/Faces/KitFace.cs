namespace Proj_pavik;

/// <summary>One of the crew, or of those met on the way, in a frame that is lit for whoever is chosen or speaks.</summary>
public sealed class KitFace : Component
{
    private const float LeastForDrawing = 200;

    public Image Frame = null!;
    public Sprite? Usual;
    public Sprite? Chosen;
    public Image Icon = null!;
    public LargeDrawing Drawing = null!;

    public bool IsChosen { get => Frame.Sprite == Chosen; set => Frame.Sprite = value ? Chosen : Usual; }

    /// <param name="icon">For small frames.</param>
    /// <param name="drawing">For large ones, "Pilots/Wick"; who has none keeps the icon there as well.</param>
    public void Show(string icon, string drawing)
    {
        var isLarge = drawing.Length > 0 && ((RectTransform)Transform).Rect.Width >= LeastForDrawing;
        Icon.SceneObject.SetActive(!isLarge);
        Drawing.Show(isLarge ? drawing : "");
        if (!isLarge)
            Icon.SetSpriteAuto(icon);
    }
}
