namespace Pavik.Engine;

/// <summary>What is needed to find a component's place in the drawing order. It is kept in an array, so that the component itself need not be read.</summary>
internal struct SortedEntry
{
    /// <summary>The renderer; null for canvases and sorting groups.</summary>
    public Renderer? Renderer;

    /// <summary>The row of the component's transform in the TransformTable.</summary>
    public int TransformRow;

    /// <summary>The bit of the object's layer; 0 while the component is switched off, or if it is no renderer.</summary>
    public int LayerBit;

    public uint Priority;
    public int Rank;

    public void CopyFrom(SortedComponent component)
    {
        Renderer = component as Renderer;
        TransformRow = component.Transform.TableRow;
        LayerBit = Renderer is null ? 0 : 1 << component.SceneObject.Layer;
        Priority = component.Priority;
    }
}
