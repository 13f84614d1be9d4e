namespace Pavik.Engine;

/// <summary>Knows which graphics stand on which canvas and in which order they are drawn and hit.</summary>
internal sealed class CanvasSystem
{
    private readonly List<Canvas> canvases = [];
    private readonly List<Canvas> drawn = [];
    private bool isStale;

    /// <summary>All canvases that have their own place in the drawing order, from back to front.</summary>
    public List<Canvas> BackToFront
    {
        get
        {
            Refresh();
            return drawn;
        }
    }

    public void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        MarkStale();
    }

    public void Remove(Canvas canvas)
    {
        canvases.Remove(canvas);
        MarkStale();
    }

    /// <summary>To be called when a component has joined or left a canvas, or when something else has changed that decides the drawing order or the masks of graphics.</summary>
    public void MarkStale() => isStale = true;

    /// <summary>Fits the canvases to their cameras, which may have moved.</summary>
    public void PlaceAll()
    {
        foreach (var canvas in canvases)
            CanvasPlacement.Place(canvas);
    }

    private void Refresh()
    {
        Runtime.Current.Drawing.Sorted.Refresh();
        if (isStale)
        {
            isStale = false;
            drawn.Clear();
            foreach (var canvas in canvases)
                if (canvas.Root == canvas)
                    CanvasCollector.Collect(canvas, drawn);
        }

        foreach (var canvas in drawn)
            canvas.RefreshSight();
        drawn.Sort(static (left, right) => left.ViewRank != right.ViewRank
            ? left.ViewRank - right.ViewRank
            : left.Key.CompareTo(right.Key));
    }
}
