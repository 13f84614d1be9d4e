namespace Pavik.Engine;

/// <summary>Rectangles whose layout or size must be settled: before anybody reads them, and at the latest before drawing.</summary>
internal sealed class LayoutQueue
{
    // Objects that keep resizing each other go on in the next frame instead of holding this one up.
    private const int MostToldInOneFrame = 10_000;

    private readonly List<LayoutNode> pending = [];
    private readonly List<RectTransform> resized = [];
    private bool isResolving;

    /// <summary>Settles what is pending; called by every read of a rectangle, so it must cost nothing when there is nothing.</summary>
    public void ResolvePending()
    {
        if (pending.Count > 0 && !isResolving)
            Resolve();
    }

    /// <summary>Something that decides the sizes at or around this rectangle has changed.</summary>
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
        // World values are only worked out anew, and the layout with them, where something has moved.
        top.Owner.MarkMoved();
    }

    /// <summary>A component that layouts go by was added, or is about to be switched or taken away.</summary>
    public void ComponentChanges(Component component, RectTransform rect)
    {
        // What a group still has to place, it places before it goes.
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

    /// <summary>Remembers to tell the components if the rectangle turns out to have another size.</summary>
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
        // Walked by index, because a call may add components.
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
        // Grows on the way: a rectangle that gets another size queues the layouts below it.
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
