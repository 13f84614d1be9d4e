namespace Pavik.Engine;

/// <summary>Base class of components that set the size of their own object, unless a layout group of the parent decides that size.</summary>
public abstract class LayoutFitter : LayoutComponent
{
    private protected LayoutFitter() { }

    /// <summary>Sets the object's width (axis 0) once everything below it is measured, or its height (axis 1) once all widths are set.</summary>
    internal void Fit(int axis)
    {
        var rect = (RectTransform)Transform;
        if (rect.LayoutParent?.LayoutNode?.Group?.ControlsSize(axis) != true)
            ResizeToFit(rect, axis);
    }

    private protected abstract void ResizeToFit(RectTransform rect, int axis);
}
