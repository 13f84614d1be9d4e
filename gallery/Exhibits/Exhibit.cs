using SkiaSharp;

namespace Pavik.Gallery;

/// <summary>Something that the gallery can show in pictures.</summary>
/// <param name="folder">The folder of the exhibit in the content. Exhibits of the same folder share a sheet.</param>
internal abstract class Exhibit(string folder, string name)
{
    public string Folder { get; } = folder;

    public string Name { get; } = name;

    /// <summary>Whether the exhibit fills whole sheets. Such an exhibit is shown only if its name or its folder is asked for.</summary>
    public virtual bool FillsWholeSheets => false;

    /// <summary>The size of the exhibit's pictures when it has a sheet of its own.</summary>
    public virtual SKSizeI MaxPictureSize => FillsWholeSheets ? Sheet.SmallPictureSize : Sheet.LargePictureSize;

    /// <summary>Puts the exhibit before the studio's camera, takes the pictures that tell most about it, and removes it.</summary>
    public abstract IEnumerable<Picture> TakePictures(Studio studio);

    /// <summary>Saves the sounds that were played while the pictures were taken.</summary>
    /// <returns>What to print about the sounds; null if there were none.</returns>
    public virtual string? SaveSounds(string folder) => null;

    /// <summary>Returns the folder of the content that holds the bundle's source.</summary>
    protected static string GetSourceFolder(string bundle) => Path.GetDirectoryName(Bundle.Open(bundle)?.Entries[0].SourceFilePath ?? bundle)!;
}
