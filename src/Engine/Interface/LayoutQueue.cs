namespace Pavik.Engine;

/// <summary>Collects the rectangles whose layout or size has become out of date, and updates them before they are read, at the latest before drawing.</summary>
internal sealed class LayoutQueue
{
    // How many objects are told in one frame that their size has changed; the rest waits for the next frame.
    // Without this limit, objects that keep resizing each other would hold up the game for ever.
    private const int MaxNotificationsPerFrame = 10_000;

    private readonly List<LayoutNode> pendingLayouts = [];
    private readonly List<RectTransform> queuedSizeChecks = [];
    private bool isResolving;

    /// <summary>Updates all pending layouts. Each read of a rectangle calls this, so it must be fast when nothing is pending.</summary>
    public void ResolvePendingLayouts()
    {
        if (pendingLayouts.Count > 0 && !isResolving)
            UpdateQueuedLayouts();
    }

    /// <summary>To be called when something has changed that decides the sizes at or around this rectangle.</summary>
    public void InvalidateLayout(RectTransform rect)
    {
        // An inactive tree is laid out when it is switched on.
        if (!rect.SceneObject.ActiveInHierarchy)
            return;
        LayoutNode? top = null;
        for (var at = rect; at is not null; at = at.LayoutParent)
        {
            if (at.LayoutNode is not { } node)
                continue;
            node.IsLayoutStale = true;
            top = node;
        }

        if (top is null)
            return;
        Add(top);
        // Marks the object as moved. Only then is its place in the world calculated again, which also runs the pending layout.
        top.Owner.MarkMoved();
    }

    /// <summary>To be called when a component that affects layouts was added, or before it is switched or removed.</summary>
    public void OnComponentChanging(Component component, RectTransform rect)
    {
        // Finishes pending layouts while this component still takes part in them.
        if (component is LayoutComponent { IsRunning: true })
            ResolvePendingLayouts();
        InvalidateLayout(rect);
        rect.Parent?.OnChildrenChanged();
    }

    public void Add(LayoutNode node)
    {
        node.IsLayoutStale = true;
        if (node.IsUpdateQueued)
            return;
        node.IsUpdateQueued = true;
        pendingLayouts.Add(node);
    }

    /// <summary>Queues a rectangle whose size may have changed. If it has, the components of its object are told later in the frame.</summary>
    public void QueueSizeCheck(RectTransform rect)
    {
        if (rect.IsSizeCheckQueued)
            return;
        rect.IsSizeCheckQueued = true;
        queuedSizeChecks.Add(rect);
    }

    public void RunFrame()
    {
        ResolvePendingLayouts();
        var told = 0;
        for (; told < queuedSizeChecks.Count && told < MaxNotificationsPerFrame; told++)
        {
            var rect = queuedSizeChecks[told];
            rect.IsSizeCheckQueued = false;
            if (rect.IsDestroyed || rect.Rect.Size == rect.LastNotifiedSize)
                continue;
            rect.LastNotifiedSize = rect.Rect.Size;
            NotifyResized(rect.SceneObject);
        }

        queuedSizeChecks.RemoveRange(0, told);
    }

    private static void NotifyResized(SceneObject target)
    {
        // A loop by index, because the calls may add components to the object.
        for (var i = 0; i < target.Components.Length; i++)
        {
            var component = target.Components[i];
            if (component is Graphic graphic)
                graphic.InvalidateMesh();
            if (component.IsRunning && component.Type.Overrides(ComponentCalls.RectResized))
                ComponentLifecycle.CallSafely(component, static target => target.OnRectResized());
        }
    }

    private void UpdateQueuedLayouts()
    {
        isResolving = true;
        // The list grows during the loop: a rectangle that gets another size queues the layouts below it.
        for (var i = 0; i < pendingLayouts.Count; i++)
        {
            var node = pendingLayouts[i];
            node.IsUpdateQueued = false;
            try
            {
                node.UpdateLayout();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"the layout of '{node.Owner.Name}'");
            }
        }

        pendingLayouts.Clear();
        isResolving = false;
    }
}
