/*
 * Derives one side of a rectangle from the other, or both from the parent's size, one axis at a
 * time; a ratio of zero or less leaves the size alone.
 */
namespace Pavik.Engine;

/// <summary>Keeps its object's width and height in one proportion.</summary>
public sealed class AspectRatioFitter : LayoutFitter
{
    [field: TemplateField]
    public AspectMode Mode { get; set => SetAndInvalidateLayout(ref field, value); }

    /// <summary>The width divided by the height.</summary>
    [field: TemplateField]
    public float AspectRatio { get; set => SetAndInvalidateLayout(ref field, value); } = 1;

    private protected override void ResizeToFit(RectTransform rect, int axis)
    {
        if (AspectRatio <= 0)
            return;
        var size = rect.Rect.Size;
        if (Mode == AspectMode.WidthControlsHeight && axis == 1)
            rect.ResizeByLayout(1, size.X / AspectRatio);
        else if (Mode == AspectMode.HeightControlsWidth && axis == 0)
            rect.ResizeByLayout(0, size.Y * AspectRatio);
        else if (Mode is AspectMode.FitInParent or AspectMode.EnvelopeParent && rect.Parent is RectTransform parent)
            rect.ResizeByLayout(axis, GetFittedSize(parent.Rect.Size)[axis]);
    }

    private Vector2 GetFittedSize(Vector2 space)
    {
        // True if a rectangle of the full height would be too wide. For a space of 200 by 100 and
        // a ratio of 1 it is false, so FitInParent gives 100 by 100 and EnvelopeParent 200 by 200.
        var isWiderThanSpace = space.X < space.Y * AspectRatio;
        return isWiderThanSpace == (Mode == AspectMode.FitInParent)
            ? new Vector2(space.X, space.X / AspectRatio)
            : new Vector2(space.Y * AspectRatio, space.Y);
    }
}
