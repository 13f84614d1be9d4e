namespace Pavik.Engine;

/// <summary>An engine component whose data in the engine's arrays depends on its object's layer, so that it must be told when the layer changes.</summary>
internal interface ILayerListener
{
    void OnLayerChanged();
}
