namespace Pavik.Engine;

public enum TextureChangeKind
{
    Create,

    /// <summary>A part of the picture has new pixels.</summary>
    Update,

    Delete,
}
