namespace Pavik.Engine;

/// <summary>Allows the velocities that go at least so fast along a direction of length 1.</summary>
internal readonly record struct HalfPlane(Vector2 Normal, float Speed)
{
    /// <summary>How much a velocity lacks; negative when there is room left.</summary>
    public float Shortfall(Vector2 velocity) => Speed - Vector2.Dot(Normal, velocity);
}
