namespace Pavik.Engine;

/// <summary>
/// Draws the scene's sprite masks into one bit of the stencil buffer.
/// A mask may apply only to a part of the drawing order, so this bit is updated while the scene is drawn.
/// </summary>
internal sealed class SpriteMaskPainter(DrawCommandWriter writer)
{
    /// <summary>The highest bit of the stencil, because masks of the interface use the others, beginning with the lowest.</summary>
    public const byte StencilBit = 128;

    private readonly List<int> activeMasks = [];
    private readonly List<int> writtenMasks = [];
    private bool isStencilStale;

    /// <summary>Called where a mask begins to apply in the drawing order, and again where it ends.</summary>
    public void ToggleMask(int mask)
    {
        if (!activeMasks.Remove(mask))
            activeMasks.Add(mask);
        isStencilStale = true;
    }

    /// <summary>To be called before something is drawn that the masks can cut, and at the end.</summary>
    public void UpdateStencil(QuadRun[] runs, Vertex[] vertices)
    {
        if (!isStencilStale)
            return;
        isStencilStale = false;

        // Masks can overlap, so clearing one that has ended may also clear parts of the others. All are cleared, and those that still count are written again.
        WriteMasks(writtenMasks, 0, runs, vertices);
        WriteMasks(activeMasks, StencilBit, runs, vertices);
        writtenMasks.Clear();
        writtenMasks.AddRange(activeMasks);
    }

    private void WriteMasks(List<int> masks, byte value, QuadRun[] runs, Vertex[] vertices)
    {
        foreach (var mask in masks)
        {
            var run = runs[mask];
            run.DrawState = new DrawState(StencilMode.Write, value, StencilBit, DepthMode.None);
            writer.WriteQuadRun(run, vertices);
        }
    }
}
