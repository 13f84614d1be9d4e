namespace Proj_pavik;

/// <summary>The base of components that keep something just above or below the window that contains it, in the drawing order.</summary>
public abstract class AutoLayerSet : Component
{
    /// <summary>The offset from the window's place in the drawing order: positive to be above the window, negative to be below.</summary>
    public int OrderOffer;

    protected Canvas? parentCanvas { get; private set; }

    /// <summary>To be called whenever the window has moved in the drawing order.</summary>
    public abstract void SetLayers();

    /// <summary>Finds the window that contains this component, and adapts to its place for the first time.</summary>
    public virtual void InitLayers()
    {
        parentCanvas = TransformTools.FindNearCanvas(Transform);
        SetLayers();
    }

    protected override void OnStarted() => InitLayers();
}
