namespace Pavik.Engine;

/// <summary>A thumb that is dragged along a groove.</summary>
internal readonly record struct GuiGroove(float Length, float Thumb)
{
    private float Way => Math.Max(Length - Thumb, 0.001f);

    /// <summary>Where the thumb begins that has gone this share of its way.</summary>
    public float FindThumb(float share) => Way * share;

    /// <summary>The share to which the press drags the thumb; one beside it takes it by its middle.</summary>
    public float Drag(GuiPress press, int axis, float share)
    {
        if (press.Phase == TouchPhase.Began)
        {
            var isOnThumb = press.Start[axis] - FindThumb(share) is var ahead && ahead >= 0 && ahead <= Thumb;
            press.ThumbShare = isOnThumb ? share : Math.Clamp((press.Start[axis] - Thumb / 2) / Way, 0, 1);
            press.ThumbWay = Way;
        }

        // As long as the way was at first, for the control may change its own size by what it chooses.
        return Math.Clamp(press.ThumbShare + press.Moved[axis] / press.ThumbWay, 0, 1);
    }
}
