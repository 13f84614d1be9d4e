namespace Proj_pavik;

/// <summary>Gives a component the window's layer and drawing order, plus an offset. By default it is the component on the same object.</summary>
public abstract class AutoLayer<T> : AutoLayerSet where T : SortedComponent
{
    [TemplateField] private T? target;

    public override void SetLayers()
    {
        if (parentCanvas.IsAlive() && target.IsAlive())
            ApplySorting(target, parentCanvas.SortingCanvas);
    }

    public override void InitLayers()
    {
        target ??= GetComponent<T>();
        base.InitLayers();
    }

    protected virtual void ApplySorting(T target, Canvas window)
    {
        target.SortingLayer = window.SortingLayer;
        target.SortingOrder = window.SortingOrder + OrderOffer;
    }
}
