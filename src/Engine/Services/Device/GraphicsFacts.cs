namespace Pavik.Engine;

/// <summary>The graphics card and its driver; all empty in a run that nobody paints.</summary>
public sealed record GraphicsFacts
{
    public string Name { get; init; } = "";

    public string Vendor { get; init; } = "";

    /// <summary>What the driver says of its version.</summary>
    public string Driver { get; init; } = "";

    /// <summary>The version of OpenGL.</summary>
    public (int Major, int Minor) Version { get; init; }

    /// <summary>0 when the driver does not tell.</summary>
    public int MemoryMegabytes { get; init; }

    public int LargestTexture { get; init; }

    public int LargestCubeMap { get; init; }

    public int RenderTargets { get; init; }

    /// <summary>Bytes from one start of shared shader values to the next.</summary>
    public int UniformAlignment { get; init; }

    /// <summary>Samples a pixel where edges are smoothed.</summary>
    public int Samples { get; init; }

    /// <summary>Whether it can do what OpenGL has been able to since that version.</summary>
    public bool Supports(int major, int minor) => Version.CompareTo((major, minor)) >= 0;
}
