namespace Pavik.Engine;

/// <summary>Draws all texts, images and other graphics below its object. A canvas within another one may have its own place in the drawing order.</summary>
public sealed class Canvas : SortedComponent
{
    [TemplateField] private CanvasMode mode;
    [TemplateField] private Camera? camera;
    [TemplateField] private float planeDistance = 100;
    [TemplateField] private bool overridesSorting;
    private Camera? cachedCamera;
    private bool isWorldSpace;

    public CanvasMode Mode
    {
        get => mode;
        set
        {
            mode = value;
            CanvasPlacement.FitToView(this);
        }
    }

    /// <summary>The camera that the canvas stands before; for a canvas in the world, the camera through which pointers reach it.</summary>
    public Camera? Camera
    {
        get => camera;
        set
        {
            camera = value;
            CanvasPlacement.FitToView(this);
        }
    }

    /// <summary>How far before its camera the canvas stands.</summary>
    public float PlaneDistance
    {
        get => planeDistance;
        set
        {
            planeDistance = value;
            CanvasPlacement.FitToView(this);
        }
    }

    /// <summary>Whether a nested canvas is sorted by its own layer and order, instead of standing among its parent's graphics.</summary>
    public bool OverridesSorting
    {
        get => overridesSorting;
        set
        {
            overridesSorting = value;
            Runtime.Current.CanvasSystem.InvalidateDrawOrder();
        }
    }

    /// <summary>How many screen units one unit of the canvas takes; set by a <see cref="CanvasScaler"/>.</summary>
    public float ScaleFactor
    {
        get;
        set
        {
            field = value;
            CanvasPlacement.FitToView(this);
        }
    } = 1;

    /// <summary>The topmost canvas above this one, or itself.</summary>
    public Canvas Root
    {
        get
        {
            var root = this;
            for (var above = Transform.Parent; above is not null; above = above.Parent)
                root = above.SceneObject.GetComponent<Canvas>() ?? root;
            return root;
        }
    }

    /// <summary>The nearest canvas, this one or one above it, that has a place of its own in the drawing order.</summary>
    public Canvas SortingCanvas
    {
        get
        {
            var nearest = this;
            for (var at = Transform.Parent; at is not null && !nearest.overridesSorting; at = at.Parent)
                nearest = at.SceneObject.GetComponent<Canvas>() ?? nearest;
            return nearest;
        }
    }

    /// <summary>The graphics of this canvas in drawing order, the front one last; updated by <see cref="CanvasSystem.CanvasesBackToFront"/>.</summary>
    internal List<Graphic> Graphics { get; } = [];

    /// <summary>The steps in which the canvas is drawn.</summary>
    internal List<CanvasDrawStep> DrawSteps { get; } = [];

    /// <summary>The camera that sees this canvas; null for an overlay, whose world is the screen itself.</summary>
    internal Camera? ViewingCamera => Root.EffectiveCamera;

    /// <summary>The place of the canvas's camera among all cameras; overlays come last.</summary>
    internal int CameraRank { get; private set; }

    /// <summary>The place of the canvas in the drawing order of that camera.</summary>
    internal ulong SortKey { get; private set; }

    private Camera? EffectiveCamera => mode switch
    {
        CanvasMode.Overlay => null,
        CanvasMode.World when camera is not { IsRunning: true } => Camera.Main,
        _ => camera is { IsRunning: true } ? camera : null,
    };

    internal void UpdateCameraAndSortKey()
    {
        var drawing = Runtime.Current.DrawingSystem;
        var root = Root;
        cachedCamera = root.EffectiveCamera;
        isWorldSpace = root.mode == CanvasMode.World;
        CameraRank = drawing.GetCameraRank(cachedCamera);
        SortKey = drawing.CreateSortKeyCalculator(cachedCamera).GetSortKey(Priority, Transform.WorldMatrix, Rank);
    }

    /// <summary>
    /// Whether this camera saw the canvas at the last <see cref="UpdateCameraAndSortKey"/>.
    /// Canvases in the world are seen by every camera that draws their layer, as renderers are.
    /// </summary>
    internal bool IsSeenBy(Camera? camera)
    {
        if (isWorldSpace)
            return camera is not null && camera.SeesLayer(SceneObject.Layer);
        return cachedCamera == camera;
    }

    internal override void RegisterWithEngine()
    {
        base.RegisterWithEngine();
        Runtime.Current.CanvasSystem.Add(this);
        CanvasPlacement.FitToView(this);
    }

    internal override void UnregisterFromEngine()
    {
        base.UnregisterFromEngine();
        Runtime.Current.CanvasSystem.Remove(this);
    }

    internal override void OnHierarchyChanged()
    {
        base.OnHierarchyChanged();
        Runtime.Current.CanvasSystem.InvalidateDrawOrder();
    }
}
