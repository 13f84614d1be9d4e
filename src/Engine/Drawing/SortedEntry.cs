namespace Pavik.Engine;

/// <summary>What the frame must know of a component to find its place in the drawing order, without a look at the component.</summary>
internal struct SortedEntry
{
    /// <summary>None for canvases and sorting groups.</summary>
    public Renderer? Renderer;

    /// <summary>Of its transform.</summary>
    public int Row;

    /// <summary>0 for what rests or is no renderer.</summary>
    public int LayerBit;

    public uint Priority;
    public int Rank;

    public void Read(SortedComponent component)
    {
        Renderer = component as Renderer;
        Row = component.Transform.Row;
        LayerBit = Renderer is null ? 0 : 1 << component.SceneObject.Layer;
        Priority = component.Priority;
    }
}
