namespace Proj_pavik;

/// <summary>Keeps something just above or below the window that it stands in.</summary>
public abstract class AutoLayerSet : Component
{
    /// <summary>Added to the window's place in the drawing order.</summary>
    public int OrderOffer;

    protected Canvas? parentCanvas { get; private set; }

    /// <summary>To be called whenever the window has moved in the drawing order.</summary>
    public abstract void SetLayers();

    /// <summary>Finds the window, and follows it for the first time.</summary>
    public virtual void InitLayers()
    {
        parentCanvas = TransformTools.FindNearCanvas(Transform);
        SetLayers();
    }

    protected override void OnStarted() => InitLayers();
}
