namespace Pavik.Engine;

/// <summary>A circle in the world: the shape of most bullets.</summary>
internal readonly record struct Circle(Vector2 Middle, float Radius)
{
    public BoundingBox BoundingBox => new(Middle - new Vector2(Radius), Middle + new Vector2(Radius));

    public bool Overlaps(in Circle other)
    {
        var reach = Radius + other.Radius;
        return Vector2.DistanceSquared(Middle, other.Middle) <= reach * reach;
    }
}
