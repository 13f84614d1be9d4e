namespace Pavik.Engine;

/// <summary>A component that takes part in layout: when one of its values changes, the sizes around it are worked out anew.</summary>
public abstract class LayoutComponent : Component
{
    private protected LayoutComponent() { }

    internal override void Attach(SceneObject owner)
    {
        base.Attach(owner);
        if (owner.Transform is RectTransform rect)
            rect.Layout ??= new LayoutNode(rect);
    }

    private protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        (Transform as RectTransform)?.MarkForLayout();
    }
}
