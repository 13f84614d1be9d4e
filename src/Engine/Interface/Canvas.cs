namespace Pavik.Engine;

/// <summary>Draws the graphics below it; a nested one may take its own place in the drawing order.</summary>
public sealed class Canvas : Component
{
    [field: TemplateField]
    public CanvasMode Mode { get; set; }

    [field: TemplateField]
    public Camera? Camera { get; set; }

    /// <summary>Lets a nested canvas sort by its own layer and order instead of standing among its parent's graphics.</summary>
    [field: TemplateField]
    public bool OverridesSorting { get; set; }

    [field: TemplateField]
    public string SortingLayer { get; set; } = SortingLayers.Default;

    [field: TemplateField]
    public int SortingOrder { get; set; }

    /// <summary>How many screen units one unit of the canvas takes; set by a scaler.</summary>
    public float ScaleFactor { get; set; } = 1;

    /// <summary>The graphics of this canvas in drawing order, last one in front.</summary>
    internal IReadOnlyList<Graphic> Graphics => throw new NotImplementedException();

    /// <summary>The camera that sees this canvas; none for an overlay, whose world is the screen itself.</summary>
    internal Camera? ViewingCamera => throw new NotImplementedException();
}
