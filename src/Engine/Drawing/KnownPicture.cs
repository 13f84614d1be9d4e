namespace Pavik.Engine;

/// <summary>All there is to draw of a renderer that shows one flat picture, kept beside its place so that most of a battle is drawn without a look at its objects.</summary>
/// <param name="Texture">None when the renderer must be asked.</param>
internal readonly record struct KnownPicture(Texture? Texture, Material? Material, LocalPicture Local);
