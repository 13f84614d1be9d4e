/*
 * Sets the width and the height separately, each by its own mode, to the minimum or preferred size
 * requested for that axis, so a text can keep its width while its height follows the content.
 */
namespace Pavik.Engine;

/// <summary>Makes its object as large as its text, picture or group wishes.</summary>
public sealed class ContentSizeFitter : LayoutFitter
{
    [field: TemplateField]
    public FitMode WidthMode { get; set => SetAndInvalidateLayout(ref field, value); }

    [field: TemplateField]
    public FitMode HeightMode { get; set => SetAndInvalidateLayout(ref field, value); }

    private protected override void ResizeToFit(RectTransform rect, int axis)
    {
        var mode = axis == 0 ? WidthMode : HeightMode;
        if (mode == FitMode.None)
            return;
        var request = SizeRequest.Of(rect, axis);
        rect.ResizeByLayout(axis, mode == FitMode.Min ? request.Min : request.Preferred);
    }
}
