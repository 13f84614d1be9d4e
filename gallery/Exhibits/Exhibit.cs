using SkiaSharp;

namespace Pavik.Gallery;

/// <summary>Something that can be looked at.</summary>
/// <param name="folder">Where it lies in the content, which is also the sheet that it is shown on.</param>
internal abstract class Exhibit(string folder, string name)
{
    public string Folder { get; } = folder;

    public string Name { get; } = name;

    /// <summary>Fills sheets by itself, and is shown only to those who name it or its folder.</summary>
    public virtual bool IsLong => false;

    /// <summary>What its pictures get on a sheet of their own.</summary>
    public virtual SKSizeI Room => IsLong ? Sheet.Small : Sheet.Large;

    /// <summary>Puts it before the studio's camera, takes the pictures that tell most about it, and clears it away.</summary>
    public abstract IEnumerable<Picture> Show(Studio studio);

    /// <summary>Saves what there was to hear beside the pictures.</summary>
    /// <returns>What to print about it; none if there was nothing.</returns>
    public virtual string? SaveSounds(string folder) => null;

    /// <summary>Where the source of the bundle lies in the content.</summary>
    protected static string FolderOf(string bundle) => Path.GetDirectoryName(Bundle.Open(bundle)?.Entries[0].File ?? bundle)!;
}
