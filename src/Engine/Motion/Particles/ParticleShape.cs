namespace Pavik.Engine;

/// <summary>Where particles are born around their system.</summary>
public enum ParticleShape
{
    Point,

    /// <summary>Anywhere in a circle as wide as the shape; its particles fly outwards, turned by their direction.</summary>
    Disc,

    /// <summary>On the edge of that circle.</summary>
    Ring,

    /// <summary>Anywhere in a rectangle.</summary>
    Box,
}
