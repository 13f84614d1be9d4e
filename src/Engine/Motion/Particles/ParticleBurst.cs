namespace Pavik.Engine;

/// <summary>Many particles at one moment of a system's round.</summary>
[TemplateRecord]
public sealed class ParticleBurst
{
    public float Time;

    /// <summary>The fewest and the most.</summary>
    public Vector2 Count = new(10, 10);

    public int Times = 1;

    /// <summary>Seconds between the times.</summary>
    public float Interval = 0.1f;
}
