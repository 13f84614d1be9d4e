namespace Pavik.Engine;

public enum TextureChangeKind
{
    Create,

    /// <summary>The named part of the picture has new pixels.</summary>
    Update,

    Delete,
}
