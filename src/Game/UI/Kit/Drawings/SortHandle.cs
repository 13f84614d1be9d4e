namespace Proj_pavik;

/// <summary>Draws everything on its object and below it in one place of the drawing order.</summary>
public sealed class SortHandle : Component
{
    public string layer = "Default";
    public int OrderInLayer;

    public void SortLayers()
    {
        foreach (var renderer in SceneObject.GetComponentsInChildren<Renderer>(includeInactive: true))
            (renderer.SortingLayer, renderer.SortingOrder) = (layer, OrderInLayer);
    }
}
