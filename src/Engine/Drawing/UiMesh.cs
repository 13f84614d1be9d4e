using System.Runtime.InteropServices;

namespace Pavik.Engine;

/// <summary>The quads of a graphic: four corners each, lower left, upper left, upper right, lower right.</summary>
public sealed class UiMesh
{
    private UiVertex[] corners = [];

    public int CornerCount { get; private set; }

    public Span<UiVertex> Corners => corners.AsSpan(0, CornerCount);

    /// <summary>The same corners in groups of four; valid until more quads are added.</summary>
    public Span<UiQuad> Quads => MemoryMarshal.Cast<UiVertex, UiQuad>(Corners);

    /// <summary>
    /// For each quad, the part of the texture that shows its glyph. Adding more quads empties this list.
    /// Set by the effect that enlarges the quads of a text to make room for an outline.
    /// </summary>
    public GlyphArea[] GlyphAreas { get; set; } = [];

    /// <summary>Whether every corner has alpha 0.</summary>
    internal bool IsFullyTransparent
    {
        get
        {
            foreach (ref readonly var corner in Corners)
                if (!PackedColor.IsTransparent(corner.Color))
                    return false;
            return true;
        }
    }

    public void Clear()
    {
        CornerCount = 0;
        GlyphAreas = [];
    }

    /// <summary>Adds so many corners and returns them; all their values are zero.</summary>
    public Span<UiVertex> AddCorners(int count)
    {
        if (CornerCount + count > corners.Length)
            ReserveCorners(Math.Max(count, corners.Length));
        var added = corners.AsSpan(CornerCount, count);
        added.Clear();
        CornerCount += count;
        GlyphAreas = [];
        return added;
    }

    public void AddQuad(Rect area, Vector2 uvMin, Vector2 uvMax, Color color) => AddQuad(area, uvMin, uvMax, color.PackedRgba);

    /// <summary>To be called before many corners are added, so that the mesh does not grow step by step.</summary>
    internal void ReserveCorners(int count)
    {
        if (CornerCount + count > corners.Length)
            Array.Resize(ref corners, CornerCount + count);
    }

    internal void AddQuad(Rect area, Vector2 uvMin, Vector2 uvMax, uint color)
    {
        var quad = AddCorners(4);
        quad[0] = new UiVertex { Position = new(area.X, area.Y, 0), Uv = uvMin, Color = color };
        quad[1] = new UiVertex { Position = new(area.X, area.MaxY, 0), Uv = new(uvMin.X, uvMax.Y), Color = color };
        quad[2] = new UiVertex { Position = new(area.MaxX, area.MaxY, 0), Uv = uvMax, Color = color };
        quad[3] = new UiVertex { Position = new(area.MaxX, area.Y, 0), Uv = new(uvMax.X, uvMin.Y), Color = color };
    }
}
