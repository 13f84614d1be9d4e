namespace Pavik.Engine;

/// <summary>Collects the rectangles whose layout or size has become out of date, and updates them before they are read, at the latest before drawing.</summary>
internal sealed class LayoutQueue
{
    // How many objects are told in one frame that their size has changed. If objects keep resizing each other, the rest waits for the next frame; otherwise this frame would never end.
    private const int MostToldInOneFrame = 10_000;

    private readonly List<LayoutNode> pending = [];
    private readonly List<RectTransform> resized = [];
    private bool isResolving;

    /// <summary>Updates all pending layouts. Each read of a rectangle calls this, so it must be fast when nothing is pending.</summary>
    public void ResolvePending()
    {
        if (pending.Count > 0 && !isResolving)
            Resolve();
    }

    /// <summary>To be called when something has changed that decides the sizes at or around this rectangle.</summary>
    public void MarkForLayout(RectTransform rect)
    {
        // An inactive tree is laid out when it is switched on.
        if (!rect.SceneObject.ActiveInHierarchy)
            return;
        LayoutNode? top = null;
        for (var at = rect; at is not null; at = at.ArrangingParent)
        {
            if (at.Layout is not { } node)
                continue;
            node.IsStale = true;
            top = node;
        }

        if (top is null)
            return;
        Add(top);
        // Marks the object as moved. Only then is its place in the world calculated again, which also runs the pending layout.
        top.Owner.MarkMoved();
    }

    /// <summary>To be called when a component that affects layouts was added, or before it is switched or removed.</summary>
    public void ComponentChanges(Component component, RectTransform rect)
    {
        // Finishes pending layouts while this component still takes part in them.
        if (component is LayoutComponent { IsRunning: true })
            ResolvePending();
        MarkForLayout(rect);
        rect.Parent?.ChildrenChanged();
    }

    public void Add(LayoutNode node)
    {
        node.IsStale = true;
        if (node.IsQueued)
            return;
        node.IsQueued = true;
        pending.Add(node);
    }

    /// <summary>Queues a rectangle whose size may have changed. If it has, the components of its object are told later in the frame.</summary>
    public void QueueForSize(RectTransform rect)
    {
        if (rect.IsQueuedForSize)
            return;
        rect.IsQueuedForSize = true;
        resized.Add(rect);
    }

    public void RunFrame()
    {
        ResolvePending();
        var told = 0;
        for (; told < resized.Count && told < MostToldInOneFrame; told++)
        {
            var rect = resized[told];
            rect.IsQueuedForSize = false;
            if (rect.IsDestroyed || rect.Rect.Size == rect.KnownSize)
                continue;
            rect.KnownSize = rect.Rect.Size;
            TellResized(rect.SceneObject);
        }

        resized.RemoveRange(0, told);
    }

    private static void TellResized(SceneObject target)
    {
        // A loop by index, because the calls may add components to the object.
        for (var i = 0; i < target.Components.Length; i++)
        {
            var component = target.Components[i];
            if (component is Graphic graphic)
                graphic.MarkMeshStale();
            if (component.IsRunning && component.Type.Has(ComponentCalls.RectResized))
                ComponentLife.Guard(component, static target => target.OnRectResized());
        }
    }

    private void Resolve()
    {
        isResolving = true;
        // The list grows during the loop: a rectangle that gets another size queues the layouts below it.
        for (var i = 0; i < pending.Count; i++)
        {
            var node = pending[i];
            node.IsQueued = false;
            try
            {
                node.LayOut();
            }
            catch (Exception failure)
            {
                Log.Exception(failure, $"the layout of '{node.Owner.Name}'");
            }
        }

        pending.Clear();
        isResolving = false;
    }
}
