namespace Proj_pavik;

/// <summary>Gives all renderers on its object and on its children the same place in the drawing order.</summary>
public sealed class SortHandle : Component
{
    public string layer = "Default";
    public int OrderInLayer;

    public void SortLayers()
    {
        foreach (var renderer in SceneObject.GetComponentsInChildren<Renderer>(includeInactive: true))
        {
            renderer.SortingLayer = layer;
            renderer.SortingOrder = OrderInLayer;
        }
    }
}
