namespace Pavik.Engine;

/// <summary>Creates many particles at one moment of a system's round.</summary>
[TemplateRecord]
public sealed class ParticleBurst
{
    public float Time;

    /// <summary>The fewest and the most particles that are created at one time.</summary>
    public Vector2 CountRange = new(10, 10);

    public int CycleCount = 1;

    /// <summary>The seconds between two repetitions of the burst.</summary>
    public float Interval = 0.1f;
}
