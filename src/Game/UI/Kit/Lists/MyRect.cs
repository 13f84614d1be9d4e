namespace Proj_pavik;

/// <summary>Where an entry of a <see cref="LoopListView"/> stands on its content.</summary>
public sealed class MyRect(Rect rect, int index)
{
    public MyRect(float x, float y, float width, float height, int index) : this(new Rect(x, y, width, height), index) { }

    public Rect rect { get; set; } = rect;

    public int Index { get; set; } = index;

    /// <summary>Edges that only touch do not count.</summary>
    public bool IsOverlap(Rect other) => rect.Overlaps(other);
}
