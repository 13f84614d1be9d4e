namespace Proj_pavik;

/// <summary>Gives a component the layer and drawing order of the window, plus an offset. If the template names no component, this is the one on the same object.</summary>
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
