namespace Pavik.ContentBuilder;

/// <summary>One asset to be built, from one file or from a folder that becomes one asset.</summary>
/// <param name="Path">As references write it, with the folder of its kind.</param>
/// <param name="File">The file itself, or the marker file of the folder.</param>
/// <param name="Parts">Every other file that goes into the asset.</param>
internal sealed record SourceAsset(string Path, IContentImporter Importer, SourceFile File, IReadOnlyList<SourceFile> Parts)
{
    public AssetKind Kind => Importer.Kind;

    /// <summary>What code asks a bundle for: the last part of the path, for a text without its ending.</summary>
    public string Name => Kind == AssetKinds.Text ? System.IO.Path.GetFileNameWithoutExtension(Path) : System.IO.Path.GetFileName(Path);

    /// <summary>People wrote it as XML that the game reads, with mistakes that only reading shows.</summary>
    public bool IsWritten => Importer is PlainImporter && Kind != AssetKinds.Text;

    /// <summary>The name of the bundle that has this asset alone.</summary>
    public string BundleName => new AssetAddress(Kind, Path, "").Bundle;

    /// <summary>What code asks the packed assets for.</summary>
    public string PackedName => Path[..^System.IO.Path.GetFileName(Path).Length] + Name;
}
