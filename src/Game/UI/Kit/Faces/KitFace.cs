namespace Proj_pavik;

/// <summary>Shows the face of a pilot or another character. Its frame is lit while the character is selected or speaks.</summary>
public sealed class KitFace : Component
{
    private const float MinWidthForDrawing = 200;

    public Image Frame = null!;
    public Sprite? UsualFrame;
    public Sprite? ChosenFrame;
    public Image Icon = null!;
    public LargeDrawing Drawing = null!;

    public bool IsChosen { get => Frame.Sprite == ChosenFrame; set => Frame.Sprite = value ? ChosenFrame : UsualFrame; }

    /// <param name="icon">The sprite for small frames.</param>
    /// <param name="drawing">The drawing for large frames, such as "Pilots/Wick"; characters without a drawing are shown by their icon there as well.</param>
    public void Show(string icon, string drawing)
    {
        var isLarge = drawing.Length > 0 && ((RectTransform)Transform).Rect.Width >= MinWidthForDrawing;
        Icon.SceneObject.SetActive(!isLarge);
        Drawing.Show(isLarge ? drawing : "");
        if (!isLarge)
            Icon.SetSpriteAuto(icon);
    }
}
