namespace Pavik.Engine;

/// <summary>A limit for velocities: they must have at least this speed in the direction of the normal, whose length is 1.</summary>
internal readonly record struct HalfPlane(Vector2 Normal, float MinSpeed)
{
    /// <summary>By how much a velocity misses the limit; negative when it keeps the limit with room to spare.</summary>
    public float GetShortfall(Vector2 velocity) => MinSpeed - Vector2.Dot(Normal, velocity);
}
