namespace Pavik.Engine;

/// <summary>An engine component that must be told when its object's layer changes, because its place or data in the engine's flat arrays depends on the layer.</summary>
internal interface ILayerListener
{
    void OnLayerChanged();
}
