using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>One flat quad, stored as a corner and two sides: half the memory of four corners, which matters with thousands of quads in a battle.</summary>
internal struct PictureQuad
{
    /// <summary>The lower left corner; its fourth number is the left texture coordinate.</summary>
    public Vector4 LowerLeftCorner;

    /// <summary>The way from the lower left to the lower right corner; its fourth number is the lower texture coordinate.</summary>
    public Vector4 Right;

    /// <summary>The way from the lower left to the upper left corner; its fourth number is the right texture coordinate.</summary>
    public Vector4 Up;

    public float UvTop;
    public uint Color;

    /// <summary>The texture's place in the frame's table of textures.</summary>
    public int TextureIndex;

    /// <summary>The shader effect and the share of additive light, as in <see cref="Vertex.Kind"/>.</summary>
    public uint Kind;

    /// <summary>Fills this picture in place, because making one and copying it would take twice as long.</summary>
    public void SetFromLocalQuad(in Matrix4x4 world, in LocalQuad local)
    {
        LowerLeftCorner = (world.W + world.X * local.Area.X + world.Y * local.Area.Y) with { W = local.UvMin.X };
        Right = (world.X * local.Area.Width) with { W = local.UvMin.Y };
        Up = (world.Y * local.Area.Height) with { W = local.UvMax.X };
        UvTop = local.UvMax.Y;
        Color = local.Color;
    }

    /// <summary>
    /// Asks for the picture's memory in advance, see <see cref="Prefetch"/>.
    /// Sorted pictures are scattered in memory, and some lie across two cache lines.
    /// </summary>
    public void PrefetchMemory()
    {
        Prefetch.At(ref LowerLeftCorner);
        Prefetch.At(ref Kind);
    }

    /// <summary>Writes the four corners.</summary>
    public readonly void WriteCorners(Span<Vertex> quad, uint kind, uint values)
    {
        // In memory, a vertex is two vectors of four numbers: the position and the first texture coordinate, then the second one, colour, kind and values.
        var corners = MemoryMarshal.Cast<Vertex, Vector4>(quad);
        var color = BitConverter.UInt32BitsToSingle(Color);
        var look = BitConverter.UInt32BitsToSingle(kind);
        var place = BitConverter.UInt32BitsToSingle(values);
        var lower = new Vector4(Right.W, color, look, place);
        var upper = new Vector4(UvTop, color, look, place);
        corners[0] = LowerLeftCorner;
        corners[1] = lower;
        corners[2] = (LowerLeftCorner + Up) with { W = LowerLeftCorner.W };
        corners[3] = upper;
        corners[4] = (LowerLeftCorner + Up + Right) with { W = Up.W };
        corners[5] = upper;
        corners[6] = (LowerLeftCorner + Right) with { W = Up.W };
        corners[7] = lower;
    }
}
