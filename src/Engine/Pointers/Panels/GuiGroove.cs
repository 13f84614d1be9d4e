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
            var grip = press.Start[axis] - FindThumb(share);
            press.Grip = grip >= 0 && grip <= Thumb ? grip : Thumb / 2;
        }

        return Math.Clamp((press.Point[axis] - press.Grip) / Way, 0, 1);
    }
}
