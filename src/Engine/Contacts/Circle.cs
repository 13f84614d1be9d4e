namespace Pavik.Engine;

/// <summary>A circle in the world: the shape of most bullets.</summary>
internal readonly record struct Circle(Vector2 Center, float Radius)
{
    public BoundingBox BoundingBox => new(Center - new Vector2(Radius), Center + new Vector2(Radius));

    public bool Overlaps(in Circle other)
    {
        var reach = Radius + other.Radius;
        return Vector2.DistanceSquared(Center, other.Center) <= reach * reach;
    }
}
