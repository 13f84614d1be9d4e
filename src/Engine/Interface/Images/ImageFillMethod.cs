namespace Pavik.Engine;

/// <summary>Which way a filled image grows.</summary>
public enum ImageFillMethod
{
    Horizontal,
    Vertical,

    /// <summary>A quarter turn about a corner.</summary>
    Radial90,

    /// <summary>Half a turn about the middle of a side.</summary>
    Radial180,

    /// <summary>A full turn about the middle, which begins at a side.</summary>
    Radial360,
}
