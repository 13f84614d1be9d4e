namespace Pavik.Engine;

/// <summary>Knows which graphics stand on which canvas and in which order they are drawn and hit.</summary>
internal sealed class CanvasSystem
{
    /// <summary>All canvases that draw for themselves, in drawing order, last one in front.</summary>
    public IReadOnlyList<Canvas> BackToFront => throw new NotImplementedException();

    public void Add(Graphic graphic) { }

    public void Remove(Graphic graphic) { }
}
