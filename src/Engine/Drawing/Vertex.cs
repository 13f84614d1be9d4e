using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>One corner of a quad in world space, as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct Vertex
{
    public Vector3 Position;
    public Vector2 Uv;

    /// <summary>The colour with straight alpha, red in the lowest byte.</summary>
    public uint Color;

    /// <summary>From the lowest byte: texture slot of the draw, shader effect, share of additive light.</summary>
    public uint Kind;

    /// <summary>Where this corner's shader values begin in the frame's values; a corner without any has 0, where the frame has a block of zeros.</summary>
    public uint ValuesIndex;
}
