namespace Pavik.Engine;

/// <summary>Where around their system particles are created.</summary>
public enum ParticleShape
{
    Point,

    /// <summary>Anywhere in a circle as wide as the shape; its particles fly outwards, turned by their direction.</summary>
    Disc,

    /// <summary>On the edge of a circle as wide as the shape.</summary>
    Ring,

    /// <summary>Anywhere in a rectangle.</summary>
    Box,
}
