namespace Proj_pavik;

/// <summary>Moves one component, by default that of its own object, to the layer and order of the window.</summary>
public abstract class AutoLayer<T> : AutoLayerSet where T : SortedComponent
{
    [TemplateField] private T? target;

    public override void SetLayers()
    {
        if (parentCanvas.IsAlive() && target.IsAlive())
            Place(target, parentCanvas.SortingCanvas);
    }

    public override void InitLayers()
    {
        target ??= GetComponent<T>();
        base.InitLayers();
    }

    protected virtual void Place(T target, Canvas window)
    {
        target.SortingLayer = window.SortingLayer;
        target.SortingOrder = window.SortingOrder + OrderOffer;
    }
}
