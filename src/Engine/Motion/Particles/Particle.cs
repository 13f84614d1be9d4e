namespace Pavik.Engine;

/// <summary>One living particle, in the space of its system or of the world.</summary>
internal struct Particle
{
    public Vector3 Position;

    /// <summary>From 0 to 1.</summary>
    public float Age;

    public Vector3 Velocity;

    /// <summary>How much it ages in a second.</summary>
    public float Ageing;

    public Color Color;
    public float Size;

    /// <summary>In radians, as the spin.</summary>
    public float Angle;
    public float Spin;
}
