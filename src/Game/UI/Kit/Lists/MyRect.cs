namespace Proj_pavik;

/// <summary>The position of an entry on the content of a <see cref="LoopListView"/>.</summary>
public sealed class MyRect(Rect rect, int index)
{
    public MyRect(float x, float y, float width, float height, int index) : this(new Rect(x, y, width, height), index) { }

    public Rect rect { get; set; } = rect;

    public int Index { get; set; } = index;

    /// <summary>Returns whether the entry overlaps a rectangle. If only their edges touch, they don't overlap.</summary>
    public bool IsOverlap(Rect other) => rect.Overlaps(other);
}
