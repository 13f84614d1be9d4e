namespace Pavik.ContentBuilder;

/// <summary>An asset to build. It comes from one file, or from a folder whose files become one asset.</summary>
/// <param name="Path">The path with which references name the asset, with the folder for its kind.</param>
/// <param name="File">The file itself, or the marker file of the folder.</param>
/// <param name="AdditionalFiles">Every other file that goes into the asset.</param>
internal sealed record SourceAsset(string Path, IContentImporter Importer, SourceFile File, IReadOnlyList<SourceFile> AdditionalFiles)
{
    public AssetKind Kind => Importer.Kind;

    /// <summary>The name with which code loads the asset from its bundle: the last part of the path. For a text, this is without its ending.</summary>
    public string Name => Kind == AssetKinds.Text ? System.IO.Path.GetFileNameWithoutExtension(Path) : System.IO.Path.GetFileName(Path);

    /// <summary>Whether the asset is a handwritten XML file that the game reads directly, so that mistakes are only found by loading it.</summary>
    public bool IsHandwrittenXml => Importer is CopyImporter && Kind != AssetKinds.Text;

    /// <summary>The name of the bundle if this asset has a bundle of its own.</summary>
    public string BundleName => new AssetAddress(Kind, Path, "").BundleName;

    /// <summary>The name with which code loads the asset from the packed assets.</summary>
    public string PackedName => Path[..^System.IO.Path.GetFileName(Path).Length] + Name;
}
