namespace Pavik.Engine;

/// <summary>How far the content of a scroll view can move along one axis, from where it is now, without leaving a part of the view empty.</summary>
internal readonly record struct ScrollRange(float Min, float Max)
{
    /// <summary>How much longer the content is than the view.</summary>
    public float Length => Max - Min;

    /// <summary>Where the view stands on the content, from 0 at the left or the bottom to 1; 0 when there is nothing to scroll.</summary>
    public float NormalizedPosition => Length > 0.01f ? Max / Length : 0;

    public static ScrollRange Of(RectTransform content, RectTransform view, int axis)
    {
        var scale = content.LocalScale[axis];
        var size = content.Rect.Size[axis] * scale;
        var low = content.LocalPosition[axis] + content.Rect.Min[axis] * scale;
        // Content that is shorter than the view counts as if it filled the view. Its pivot decides on which side the empty room is.
        var missing = Math.Max(0, view.Rect.Size[axis] - size);
        low -= missing * content.Pivot[axis];
        return new ScrollRange(view.Rect.Max[axis] - low - size - missing, view.Rect.Min[axis] - low);
    }

    /// <summary>Returns what must be added to a movement so that it ends within the range.</summary>
    public float GetOverscrollCorrection(float move) => MathF.Min(MathF.Max(move, Min), Max) - move;

    public float GetDistanceTo(float share) => Max - share * Length;
}
