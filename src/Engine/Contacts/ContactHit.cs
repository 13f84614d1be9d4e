namespace Pavik.Engine;

/// <summary>Where a ray or a moved shape struck a collider.</summary>
/// <param name="Normal">Points away from the struck surface; against the way of a shape that overlapped from the start.</param>
/// <param name="Distance">The way until then; 0 for an overlap.</param>
public readonly record struct ContactHit(Collider2D Collider, Vector2 Point, Vector2 Normal, float Distance)
{
    public Body2D? Body => Collider.Body;
}
