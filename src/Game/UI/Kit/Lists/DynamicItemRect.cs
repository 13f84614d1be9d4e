namespace Proj_pavik;

/// <summary>Where an entry of a <see cref="DynamicList"/> stands on its content.</summary>
public sealed class DynamicItemRect(Rect rect, int index)
{
    public Rect rect { get; } = rect;

    public int Index { get; } = index;

    public float x => rect.X;

    public float y => rect.Y;

    public float width => rect.Width;

    public float height => rect.Height;

    /// <summary>Edges that only touch do not count.</summary>
    public bool Overlaps(Rect other) => rect.Overlaps(other);

    public bool Overlaps(DynamicItemRect other) => rect.Overlaps(other.rect);

    public override string ToString() => $"index:{Index},x:{x},y:{y},w:{width},h:{height}";
}
