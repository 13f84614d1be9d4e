namespace Pavik.Engine;

/// <summary>All there is to draw of a renderer that shows one flat picture, kept beside its place so that most of a battle is drawn without a look at its objects.</summary>
internal struct KnownPicture
{
    /// <summary>None when the renderer must be asked.</summary>
    public Texture? Texture;

    public Material? Material;
    public LocalPicture Local;
}
