namespace Pavik.Engine;

/// <summary>Draws the scene's sprite masks into one bit of the stencil buffer. A mask may apply only to a part of the drawing order, so this bit is updated while the scene is drawn.</summary>
internal sealed class SceneMasks(CommandWriter writer)
{
    /// <summary>The highest bit of the stencil, because masks of the interface use the others, beginning with the lowest.</summary>
    public const byte Bit = 128;

    private readonly List<int> counting = [];
    private readonly List<int> written = [];
    private bool isStale;

    /// <summary>Called where a mask begins to apply in the drawing order, and again where it ends.</summary>
    public void Switch(int mask)
    {
        if (!counting.Remove(mask))
            counting.Add(mask);
        isStale = true;
    }

    /// <summary>To be called before something is drawn that the masks can cut, and at the end.</summary>
    public void Refresh(QuadRun[] runs, Vertex[] vertices)
    {
        if (!isStale)
            return;
        isStale = false;

        // Masks can overlap, so clearing one that has ended may also clear parts of the others. All are cleared, and those that still count are written again.
        Write(written, 0, runs, vertices);
        Write(counting, Bit, runs, vertices);
        written.Clear();
        written.AddRange(counting);
    }

    private void Write(List<int> masks, byte value, QuadRun[] runs, Vertex[] vertices)
    {
        foreach (var mask in masks)
        {
            var run = runs[mask];
            run.State = new DrawState(StencilUse.Write, value, Bit, DepthUse.None);
            writer.Write(run, vertices);
        }
    }
}
