namespace Pavik.Engine;

/// <summary>What a particle system sends out and how it lives; two numbers are the ends of a range that chance picks from.</summary>
public sealed class ParticleSettings : DataAsset
{
    /// <summary>None draws plain squares.</summary>
    public Sprite? Sprite;

    /// <summary>Seconds of one round; without loops no more are born after it.</summary>
    public float Duration = 1;

    public bool Loops = true;

    /// <summary>Starts as if it had been running for long.</summary>
    public bool StartsFull;

    /// <summary>Seconds before the first round.</summary>
    public float Delay;

    /// <summary>Births a second.</summary>
    public float Rate = 10;

    public List<ParticleBurst> Bursts = [];

    /// <summary>No more than these live at once.</summary>
    public int Most = 1000;

    /// <summary>Particles stay where they are when the system moves.</summary>
    public bool StaysInWorld;

    public ParticleShape Shape;

    /// <summary>Width and height in the system's own space.</summary>
    public Vector2 ShapeSize = Vector2.One;

    /// <summary>Degrees counter-clockwise from the system's upward axis, or from outwards for round shapes.</summary>
    public Vector2 Direction;

    /// <summary>Seconds.</summary>
    public Vector2 Life = Vector2.One;

    public Vector2 Speed = new(5, 5);

    /// <summary>The width; the height follows from the sprite.</summary>
    public Vector2 Size = Vector2.One;

    /// <summary>Degrees counter-clockwise.</summary>
    public Vector2 Angle;

    /// <summary>Degrees a second.</summary>
    public Vector2 Spin;

    /// <summary>Each particle takes one of these colours.</summary>
    public Gradient Colors = new();

    /// <summary>Added to the velocity each second.</summary>
    public Vector2 Gravity;

    /// <summary>Points particles along their flight and draws them longer by this many seconds of it; for sparks.</summary>
    public float Stretch;

    /// <summary>Factors over a particle's life, from 0 to 1; none changes nothing.</summary>
    public Curve? SizeOverLife;

    public Curve? SpeedOverLife;

    public Curve? SpinOverLife;

    public Gradient? ColorOverLife;
}
