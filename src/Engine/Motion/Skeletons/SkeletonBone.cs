namespace Pavik.Engine;

/// <summary>A joint of a skeleton in its resting pose, relative to its parent.</summary>
[TemplateRecord]
public sealed class SkeletonBone
{
    public string Name = "";

    /// <summary>The name of the parent, which must stand before this bone in the list; empty for the skeleton's own object.</summary>
    public string Parent = "";

    public Vector2 Position;

    /// <summary>Degrees counter-clockwise.</summary>
    public float Rotation;

    public Vector2 Scale = Vector2.One;
}
