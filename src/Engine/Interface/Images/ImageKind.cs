namespace Pavik.Engine;

/// <summary>How an image lays its sprite over its rectangle.</summary>
public enum ImageKind
{
    /// <summary>Stretched as a whole.</summary>
    Simple,

    /// <summary>The sprite's border keeps its size; what lies between is stretched.</summary>
    Sliced,

    /// <summary>The sprite's border keeps its size; what lies between is repeated.</summary>
    Tiled,

    /// <summary>Stretched, and shown up to the fill amount.</summary>
    Filled,
}
