namespace Pavik.Engine;

/// <summary>A picture that hangs on a bone.</summary>
[TemplateRecord]
public sealed class SkeletonSlot
{
    public string Name = "";

    public string Bone = "";

    /// <summary>The sprites that the slot can show; at rest it shows the first.</summary>
    public List<Sprite> Sprites = [];

    /// <summary>Where the sprite's pivot lies on the bone.</summary>
    public Vector2 Position;

    public float Rotation;

    public Vector2 Scale = Vector2.One;

    public Color Color = Color.White;

    /// <summary>The bones along which the sprite bends: its lower edge stays at the slot's bone, the rest follows these bones up to its upper edge.</summary>
    public List<string> BendBones = [];
}
