namespace Pavik.Engine;

/// <summary>
/// What particles a particle system creates, and how they move and look. Settings such as LifetimeRange have two numbers:
/// the ends of a range from which each particle gets a random value.
/// </summary>
public sealed class ParticleSettings : DataAsset
{
    /// <summary>The picture of a particle; without one, particles are plain squares.</summary>
    public Sprite? Sprite;

    /// <summary>The seconds of one round. After it, no more particles are created unless the system loops.</summary>
    public float Duration = 1;

    public bool Loops = true;

    /// <summary>Whether a system that loops starts with as many particles as if it had been running for a long time.</summary>
    public bool StartsFull;

    /// <summary>The seconds before the first round.</summary>
    public float Delay;

    /// <summary>How many particles are created in a second.</summary>
    public float EmissionRate = 10;

    public List<ParticleBurst> Bursts = [];

    /// <summary>The most particles that exist at the same time.</summary>
    public int MaxParticleCount = 1000;

    /// <summary>Whether particles stay where they are when the system moves.</summary>
    public bool UsesWorldSpace;

    public ParticleShape Shape;

    /// <summary>The width and height of the shape, in the system's own space.</summary>
    public Vector2 ShapeSize = Vector2.One;

    /// <summary>The direction in which particles fly: degrees counter-clockwise from the system's upward axis, or from outwards for round shapes.</summary>
    public Vector2 DirectionRange;

    /// <summary>How many seconds a particle lives.</summary>
    public Vector2 LifetimeRange = Vector2.One;

    public Vector2 SpeedRange = new(5, 5);

    /// <summary>The width of a particle; its height follows from the sprite.</summary>
    public Vector2 SizeRange = Vector2.One;

    /// <summary>The rotation of a new particle, in degrees counter-clockwise.</summary>
    public Vector2 AngleRange;

    /// <summary>How fast a particle turns, in degrees a second.</summary>
    public Vector2 SpinRange;

    /// <summary>Each particle takes one of these colours.</summary>
    public Gradient Colors = new();

    /// <summary>What is added to a particle's velocity in each second.</summary>
    public Vector2 Gravity;

    /// <summary>
    /// If this is above 0, particles point in the direction of their flight, as sparks do, and are longer by the distance that they fly in this many seconds.
    /// </summary>
    public float StretchSeconds;

    /// <summary>The factor for a particle's size over its life, from 0 to 1; null keeps the size. The other settings over life work in the same way.</summary>
    public Curve? SizeOverLife;

    public Curve? SpeedOverLife;

    public Curve? SpinOverLife;

    public Gradient? ColorOverLife;
}
