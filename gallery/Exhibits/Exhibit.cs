namespace Pavik.Gallery;

/// <summary>Something that can be looked at.</summary>
/// <param name="folder">Where it lies in the content, which is also the sheet that it is shown on.</param>
internal abstract class Exhibit(string folder, string name)
{
    public string Folder { get; } = folder;

    public string Name { get; } = name;

    /// <summary>Puts it before the studio's camera, takes the pictures that tell most about it, and clears it away.</summary>
    public abstract IEnumerable<Picture> Show(Studio studio);
}
