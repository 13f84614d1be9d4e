namespace Pavik.Engine;

/// <summary>Turns all cameras, renderers and canvases into the frame's draw list.</summary>
internal sealed class DrawingSystem
{
    public void Add(Renderer renderer) { }

    public void Remove(Renderer renderer) { }

    public void DrawFrame(FrameData frame) { }
}
