namespace Proj_pavik;

/// <summary>The space that a notch needs, in units of the canvas: at the top and the bottom, or at the left and the right in landscape format.</summary>
public sealed class FringeConfig(float leftOffset, float rightOffset)
{
    public float LeftOffset = leftOffset;
    public float RightOffset = rightOffset;

    /// <param name="share">1 moves the edges of the panel inwards, -1 moves them back.</param>
    public void InsetPanel(RectTransform panel, float share)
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
