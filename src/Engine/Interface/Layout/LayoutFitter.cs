namespace Pavik.Engine;

/// <summary>Sets the size of its own object; where a group of the parent decides that size, it leaves it alone.</summary>
public abstract class LayoutFitter : LayoutComponent
{
    private protected LayoutFitter() { }

    /// <summary>Called for the width when all below has been measured, and for the height when the widths are given.</summary>
    internal void Fit(int axis)
    {
        var rect = (RectTransform)Transform;
        if (rect.ArrangingParent?.Layout?.Group?.Controls(axis) != true)
            Fit(rect, axis);
    }

    private protected abstract void Fit(RectTransform rect, int axis);
}
