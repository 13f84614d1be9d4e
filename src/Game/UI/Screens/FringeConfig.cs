namespace Proj_pavik;

/// <summary>The room that a notch takes, in units of the canvas: at the left and the right of a screen that lies on its side, else at the top and the bottom.</summary>
public sealed class FringeConfig(float leftOffset, float rightOffset)
{
    public float LeftOffset = leftOffset;
    public float RightOffset = rightOffset;

    /// <param name="share">1 draws the panel's edges in, -1 puts them back out.</param>
    public void Inset(RectTransform panel, float share)
    {
        var narrower = (LeftOffset + RightOffset) * share;
        var further = (LeftOffset - RightOffset) / 2 * share;
        if (AutoCanvasScale.IsLandscape)
        {
            panel.SizeDelta -= new Vector2(narrower, 0);
            panel.AnchoredPosition += new Vector2(further, 0);
        }
        else
        {
            panel.SizeDelta -= new Vector2(0, narrower);
            panel.AnchoredPosition -= new Vector2(0, further);
        }
    }
}
