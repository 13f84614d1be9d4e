namespace Pavik.Engine;

/// <summary>A corner of a graphic in the graphic's own space.</summary>
public struct UiVertex
{
    public Vector3 Position;
    public Vector2 Uv;

    /// <summary>The colour as four bytes, see <see cref="Engine.Color.PackedRgba"/>.</summary>
    public uint Color;
}
