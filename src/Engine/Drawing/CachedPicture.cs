namespace Pavik.Engine;

/// <summary>
/// What to draw for a renderer that shows a single flat picture.
/// Kept in an array, so that most renderers of a battle are drawn without reading the objects themselves, which would be slower.
/// </summary>
internal struct CachedPicture
{
    /// <summary>The texture to draw; null if the renderer's Draw method must be called instead.</summary>
    public Texture? Texture;

    public Material? Material;
    public LocalQuad LocalQuad;
}
