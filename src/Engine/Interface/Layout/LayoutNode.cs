namespace Pavik.Engine;

/// <summary>A rectangle with layout components: widths are measured from the leaves up and given from the top down, then heights.</summary>
internal sealed class LayoutNode(RectTransform owner)
{
    public RectTransform Owner => owner;

    /// <summary>The rectangle, or something that it is measured by, has changed since it was last laid out.</summary>
    public bool IsStale { get; set; }

    public bool IsQueued { get; set; }

    /// <summary>The component that arranges the children, if one is on.</summary>
    public LayoutGroup? Group => Find<LayoutGroup>();

    /// <summary>Stands among the children of a group without a place in it.</summary>
    public bool IsLeftOut => Find<LayoutElement>() is { IgnoresLayout: true };

    /// <summary>Starts where the change begins to matter: at the topmost group that is measured by this one.</summary>
    public void LayOut()
    {
        if (!IsStale || !owner.SceneObject.ActiveInHierarchy)
            return;
        var top = this;
        while (top.Owner.ArrangingParent?.Layout is { IsStale: true } above)
            top = above;
        for (var axis = 0; axis < 2; axis++)
        {
            top.Measure(axis);
            top.Arrange(axis);
        }
    }

    private T? Find<T>() where T : LayoutComponent
    {
        foreach (var component in owner.SceneObject.Components)
            if (component is T { Enabled: true, IsDestroyed: false } found)
                return found;
        return null;
    }

    private void Measure(int axis)
    {
        if (!IsStale)
            return;
        if (Group is { } group)
        {
            if (axis == 0)
                group.CollectItems();
            foreach (ref readonly var item in group.Items)
                item.Child.Layout?.Measure(axis);
            group.Measure(axis);
        }

        foreach (var component in owner.SceneObject.Components)
            if (component is LayoutFitter { Enabled: true, IsDestroyed: false } fitter)
                fitter.Fit(axis);
    }

    // What got another size on the way has become stale by it, so that the pass goes down to where nothing changed.
    private void Arrange(int axis)
    {
        if (!IsStale)
            return;
        if (Group is { } group)
        {
            group.Arrange(axis);
            foreach (ref readonly var item in group.Items)
                item.Child.Layout?.Arrange(axis);
        }

        if (axis == 0)
            return;
        IsStale = false;
        // Read once, because only a rectangle that is up to date tells when it becomes stale again.
        _ = owner.Rect;
    }
}
