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

    /// <summary>Written where it lies: a finished copy would cost as much again.</summary>
    public void Set(in Matrix4x4 world, in LocalPicture local)
    {
        Corner = (world.W + world.X * local.Area.X + world.Y * local.Area.Y) with { W = local.UvMin.X };
        Right = (world.X * local.Area.Width) with { W = local.UvMin.Y };
        Up = (world.Y * local.Area.Height) with { W = local.UvMax.X };
        UvTop = local.UvMax.Y;
        Color = local.Color;
    }

    /// <summary>Sorted pictures lie all over the memory, and some across two of its lines; see <see cref="Prefetch"/>.</summary>
    public void Fetch()
    {
        Prefetch.At(ref Corner);
        Prefetch.At(ref Kind);
    }

    /// <summary>Writes the four corners.</summary>
    public readonly void Expand(Span<Vertex> quad, uint kind, uint values)
    {
        // A vertex is two vectors: place and first coordinate, second coordinate and the rest.
        var corners = MemoryMarshal.Cast<Vertex, Vector4>(quad);
        var color = BitConverter.UInt32BitsToSingle(Color);
        var look = BitConverter.UInt32BitsToSingle(kind);
        var place = BitConverter.UInt32BitsToSingle(values);
        var lower = new Vector4(Right.W, color, look, place);
        var upper = new Vector4(UvTop, color, look, place);
        corners[0] = Corner;
        corners[1] = lower;
        corners[2] = (Corner + Up) with { W = Corner.W };
        corners[3] = upper;
        corners[4] = (Corner + Up + Right) with { W = Up.W };
        corners[5] = upper;
        corners[6] = (Corner + Right) with { W = Up.W };
        corners[7] = lower;
    }
}
