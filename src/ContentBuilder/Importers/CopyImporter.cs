namespace Pavik.ContentBuilder;

/// <summary>Copies a file unchanged, because the game reads the same XML that people write.</summary>
internal sealed class CopyImporter(AssetKind kind) : IContentImporter
{
    public AssetKind Kind => kind;

    public byte[] Import(SourceAsset asset) => asset.File.ReadBytes();
}
