namespace Pavik.Engine;

/// <summary>Knows which graphics stand on which canvas and in which order they are drawn and hit.</summary>
internal sealed class CanvasSystem
{
    private readonly List<Canvas> canvases = [];
    private readonly List<Canvas> drawnCanvases = [];
    private bool isDrawOrderStale;

    /// <summary>All canvases that have their own place in the drawing order, from back to front.</summary>
    public List<Canvas> CanvasesBackToFront
    {
        get
        {
            RefreshDrawOrder();
            return drawnCanvases;
        }
    }

    public void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        InvalidateDrawOrder();
    }

    public void Remove(Canvas canvas)
    {
        canvases.Remove(canvas);
        InvalidateDrawOrder();
    }

    /// <summary>To be called when a component has joined or left a canvas, or when the drawing order or the masks of graphics may have changed.</summary>
    public void InvalidateDrawOrder() => isDrawOrderStale = true;

    /// <summary>Fits the canvases to their cameras, which may have moved.</summary>
    public void PlaceCanvases()
    {
        foreach (var canvas in canvases)
            CanvasPlacement.FitToView(canvas);
    }

    private void RefreshDrawOrder()
    {
        Runtime.Current.DrawingSystem.SortedComponents.UpdateOrder();
        if (isDrawOrderStale)
        {
            isDrawOrderStale = false;
            drawnCanvases.Clear();
            foreach (var canvas in canvases)
                if (canvas.Root == canvas)
                    CanvasCollector.Collect(canvas, drawnCanvases);
        }

        foreach (var canvas in drawnCanvases)
            canvas.UpdateCameraAndSortKey();
        drawnCanvases.Sort(static (left, right) => left.CameraRank != right.CameraRank
            ? left.CameraRank - right.CameraRank
            : left.SortKey.CompareTo(right.SortKey));
    }
}
