namespace Pavik.Engine;

/// <summary>The graphics card and its driver; all empty in a run that is not drawn.</summary>
public sealed record GraphicsInfo
{
    public string Name { get; init; } = "";

    public string Vendor { get; init; } = "";

    /// <summary>What the driver says of its version.</summary>
    public string DriverVersion { get; init; } = "";

    /// <summary>The version of OpenGL.</summary>
    public (int Major, int Minor) OpenGLVersion { get; init; }

    /// <summary>The memory of the graphics card; 0 when the driver does not tell.</summary>
    public int MemoryMegabytes { get; init; }

    public int MaxTextureSize { get; init; }

    public int MaxCubeMapSize { get; init; }

    public int MaxRenderTargets { get; init; }

    /// <summary>In a uniform buffer, each block of shader values must begin at a multiple of so many bytes.</summary>
    public int UniformBufferAlignment { get; init; }

    /// <summary>The number of samples for each pixel where edges are smoothed.</summary>
    public int AntialiasingSampleCount { get; init; }

    /// <summary>Whether the graphics card supports this version of OpenGL.</summary>
    public bool SupportsOpenGL(int major, int minor) => OpenGLVersion.CompareTo((major, minor)) >= 0;
}
