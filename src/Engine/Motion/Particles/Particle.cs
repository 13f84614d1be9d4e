namespace Pavik.Engine;

/// <summary>One living particle, in the space of its system or of the world.</summary>
internal struct Particle
{
    public Vector3 Position;

    /// <summary>The share of its life that has passed, from 0 to 1.</summary>
    public float LifeProgress;

    public Vector3 Velocity;

    /// <summary>By how much <see cref="LifeProgress"/> grows in a second.</summary>
    public float LifeProgressPerSecond;

    public Color Color;
    public float Size;

    /// <summary>The rotation in radians, as the spin.</summary>
    public float AngleRadians;
    public float SpinRadiansPerSecond;
}
