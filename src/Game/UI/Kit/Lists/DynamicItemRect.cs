namespace Proj_pavik;

/// <summary>The position of an entry on the content of a <see cref="DynamicList"/>.</summary>
public sealed class DynamicItemRect(Rect rect, int index)
{
    public Rect rect { get; } = rect;

    public int Index { get; } = index;

    public float x => rect.X;

    public float y => rect.Y;

    public float width => rect.Width;

    public float height => rect.Height;

    /// <summary>Returns whether the entry overlaps a rectangle. If only their edges touch, they don't overlap.</summary>
    public bool Overlaps(Rect other) => rect.Overlaps(other);

    public bool Overlaps(DynamicItemRect other) => rect.Overlaps(other.rect);

    public override string ToString() => $"index:{Index},x:{x},y:{y},w:{width},h:{height}";
}
