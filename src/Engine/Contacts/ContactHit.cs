namespace Pavik.Engine;

/// <summary>Where a ray or a moved shape struck a collider.</summary>
/// <param name="Normal">The direction away from the struck surface, or against the movement if the shape overlapped the collider from the start.</param>
/// <param name="Distance">How far the ray or the shape has moved when it strikes the collider; 0 if it overlapped the collider from the start.</param>
public readonly record struct ContactHit(Collider2D Collider, Vector2 Point, Vector2 Normal, float Distance)
{
    public Body2D? Body => Collider.Body;
}
