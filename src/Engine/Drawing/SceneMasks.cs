namespace Pavik.Engine;

/// <summary>Keeps one bit of the stencil equal to the shape of all sprite masks that count at the present place of the drawing order.</summary>
internal sealed class SceneMasks(CommandWriter writer)
{
    /// <summary>The highest bit; masks of the interface count up from the lowest.</summary>
    public const byte Bit = 128;

    private readonly List<int> counting = [];
    private readonly List<int> written = [];
    private bool isStale;

    /// <summary>The mask begins to count, or ends.</summary>
    public void Switch(int mask)
    {
        if (!counting.Remove(mask))
            counting.Add(mask);
        isStale = true;
    }

    /// <summary>Called before something is drawn that minds the masks, and at the end.</summary>
    public void Refresh(QuadRun[] runs, Vertex[] vertices)
    {
        if (!isStale)
            return;
        isStale = false;

        // Masks overlap: one that ended may have shared its place with another, so the rest are written again.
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
