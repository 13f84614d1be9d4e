namespace Proj_pavik;

/// <summary>Gives a renderer a fixed place in the drawing order. By default it is the renderer on the same object.</summary>
public sealed class BindRenderLayer : Component
{
    public int LayerID = SortingLayers.GetId(SortingLayers.Windows);
    public int OrderOffer;

    [TemplateField] private Renderer? target;

    public void SetLayer(int layerId, int order)
    {
        if (!target.IsAlive())
            return;
        target.SortingLayerId = layerId;
        target.SortingOrder = order;
    }

    protected override void OnCreated()
    {
        target ??= GetComponent<Renderer>();
        SetLayer(LayerID, OrderOffer);
    }
}
