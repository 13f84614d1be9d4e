namespace Pavik.Engine;

/// <summary>A corner of a graphic in the graphic's own space; the extra sets carry what mesh effects tell their shader.</summary>
public struct UiVertex
{
    public Vector3 Position;
    public Vector2 Uv;

    /// <summary>Four bytes, see <see cref="Engine.Color.Packed"/>.</summary>
    public uint Color;

    public Vector4 Uv1;
    public Vector4 Uv2;
    public Vector4 Uv3;
}
