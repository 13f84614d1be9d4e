namespace Pavik.Engine;

/// <summary>
/// The layout of one rectangle and everything below it. Widths are measured from the lowest objects upwards and then set from the top down;
/// after that, the same is done for heights.
/// </summary>
internal sealed class LayoutNode(RectTransform owner)
{
    public RectTransform Owner => owner;

    /// <summary>Whether the rectangle, or something that decides its size, has changed since it was last laid out.</summary>
    public bool IsLayoutStale { get; set; }

    public bool IsUpdateQueued { get; set; }

    /// <summary>The component that arranges the children, if one is on.</summary>
    public LayoutGroup? Group => FindLayoutComponent<LayoutGroup>();

    /// <summary>Whether the parent's layout group ignores this rectangle.</summary>
    public bool IsIgnoredByParent => FindLayoutComponent<LayoutElement>() is { IgnoresLayout: true };

    /// <summary>Lays out this rectangle, beginning with the topmost group whose size depends on it.</summary>
    public void UpdateLayout()
    {
        if (!IsLayoutStale || !owner.SceneObject.ActiveInHierarchy)
            return;
        var top = this;
        while (top.Owner.LayoutParent?.LayoutNode is { IsLayoutStale: true } above)
            top = above;
        for (var axis = 0; axis < 2; axis++)
        {
            top.Measure(axis);
            top.Arrange(axis);
        }
    }

    private T? FindLayoutComponent<T>() where T : LayoutComponent
    {
        foreach (var component in owner.SceneObject.Components)
            if (component is T { Enabled: true, IsDestroyed: false } found)
                return found;
        return null;
    }

    private void Measure(int axis)
    {
        if (!IsLayoutStale)
            return;
        if (Group is { } group)
        {
            if (axis == 0)
                group.CollectItems();
            foreach (ref readonly var item in group.Items)
                item.Child.LayoutNode?.Measure(axis);
            group.Measure(axis);
        }

        foreach (var component in owner.SceneObject.Components)
            if (component is LayoutFitter { Enabled: true, IsDestroyed: false } fitter)
                fitter.Fit(axis);
    }

    // A child that gets another size thereby becomes stale, so this goes on downwards until nothing changes any more.
    private void Arrange(int axis)
    {
        if (!IsLayoutStale)
            return;
        if (Group is { } group)
        {
            group.Arrange(axis);
            foreach (ref readonly var item in group.Items)
                item.Child.LayoutNode?.Arrange(axis);
        }

        if (axis == 0)
            return;
        IsLayoutStale = false;
        // Reading the rectangle brings it up to date; only then does it report the next change.
        _ = owner.Rect;
    }
}
