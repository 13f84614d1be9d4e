namespace Pavik.Engine;

/// <summary>Calculates where the thumb of a slider or scroll bar is in its groove.</summary>
internal readonly record struct GuiSliderGroove(float Length, float ThumbLength)
{
    private float TravelDistance => Math.Max(Length - ThumbLength, 0.001f);

    /// <summary>Returns the distance from the groove's start to the thumb; the share is 0 at the start and 1 at the end.</summary>
    public float GetThumbOffset(float share) => TravelDistance * share;

    /// <summary>Returns the share to which the press drags the thumb. If the press began beside the thumb, the middle of the thumb first moves there.</summary>
    public float DragThumb(GuiPress press, int axis, float share)
    {
        if (press.Phase == TouchPhase.Began)
        {
            var pointOnThumb = press.LocalStartPosition[axis] - GetThumbOffset(share);
            var isOnThumb = pointOnThumb >= 0 && pointOnThumb <= ThumbLength;
            press.ThumbStartShare = isOnThumb ? share : Math.Clamp((press.LocalStartPosition[axis] - ThumbLength / 2) / TravelDistance, 0, 1);
            press.ThumbTravelDistance = TravelDistance;
        }

        // Uses the length that the thumb's way had when the press began, because the value chosen here may change the size of this slider itself.
        return Math.Clamp(press.ThumbStartShare + press.TotalDelta[axis] / press.ThumbTravelDistance, 0, 1);
    }
}
