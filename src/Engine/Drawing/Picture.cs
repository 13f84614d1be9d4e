using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>One flat quad as a corner and its two sides: half the memory of four corners, and a battle is made of thousands of them.</summary>
internal struct Picture
{
    /// <summary>The lower left corner; its fourth number is the left texture coordinate.</summary>
    public Vector4 Corner;

    /// <summary>From the lower left to the lower right corner; with the lower texture coordinate.</summary>
    public Vector4 Right;

    /// <summary>From the lower left to the upper left corner; with the right texture coordinate.</summary>
    public Vector4 Up;

    public float UvTop;
    public uint Color;

    /// <summary>Place in the frame's table of textures.</summary>
    public int Texture;

    /// <summary>Effect and additive share as in <see cref="Vertex.Kind"/>.</summary>
    public uint Kind;

    public Picture(in Matrix4x4 world, Rect area, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        Corner = (world.W + world.X * area.X + world.Y * area.Y) with { W = uvMin.X };
        Right = (world.X * area.Width) with { W = uvMin.Y };
        Up = (world.Y * area.Height) with { W = uvMax.X };
        UvTop = uvMax.Y;
        Color = color;
    }

    /// <summary>Writes the four corners.</summary>
    public readonly void Expand(Span<Vertex> quad, uint kind)
    {
        // A vertex is two vectors: place and first coordinate, second coordinate and the rest.
        var corners = MemoryMarshal.Cast<Vertex, Vector4>(quad);
        var color = BitConverter.UInt32BitsToSingle(Color);
        var last = BitConverter.UInt32BitsToSingle(kind);
        var lower = new Vector4(Right.W, color, last, 0);
        var upper = new Vector4(UvTop, color, last, 0);
        corners[7] = lower;
        corners[0] = Corner;
        corners[1] = lower;
        corners[2] = (Corner + Up) with { W = Corner.W };
        corners[3] = upper;
        corners[4] = (Corner + Up + Right) with { W = Up.W };
        corners[5] = upper;
        corners[6] = (Corner + Right) with { W = Up.W };
    }
}
