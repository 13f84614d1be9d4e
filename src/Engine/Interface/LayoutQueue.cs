namespace Pavik.Engine;

/// <summary>Rectangles whose layout or size must be settled: before anybody reads them, and at the latest before drawing.</summary>
internal sealed class LayoutQueue
{
    private readonly List<RectTransform> resized = [];

    /// <summary>Settles what is pending; called by every read of a rectangle, so it must cost nothing when there is nothing.</summary>
    public void ResolvePending() { }

    /// <summary>Something that decides the sizes at or around this rectangle has changed.</summary>
    public void MarkForLayout(RectTransform rect) { }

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
        for (var i = 0; i < resized.Count; i++)
        {
            var rect = resized[i];
            rect.IsQueuedForSize = false;
            var size = rect.Rect.Size;
            if (size == rect.ToldSize || rect.IsDestroyed)
                continue;
            rect.ToldSize = size;
            foreach (var component in rect.SceneObject.Components.ToArray())
            {
                if (component is Graphic graphic)
                    graphic.MarkMeshStale();
                if (component.IsRunning && component.Type.Has(ComponentCalls.RectResized))
                    ComponentLife.Guard(component, static target => target.OnRectResized());
            }
        }

        resized.Clear();
    }
}
