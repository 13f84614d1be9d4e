namespace Pavik.Engine;

/// <summary>An engine component that keeps its object's layer in a flat array of its own.</summary>
internal interface ILayerListener
{
    void LayerChanged();
}
