namespace Pavik.Engine;

/// <summary>Base class of components that take part in layout: when one of their values changes, the sizes around them are calculated again.</summary>
public abstract class LayoutComponent : Component
{
    private protected LayoutComponent() { }

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        if (owner.Transform is RectTransform rect)
            rect.LayoutNode ??= new LayoutNode(rect);
    }

    private protected void SetAndInvalidateLayout<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        (Transform as RectTransform)?.InvalidateLayout();
    }
}
