namespace Pavik.ContentBuilder;

/// <summary>Writes the table of all texts; what is wrong with them is told by the check.</summary>
internal sealed class TextTableImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Text;

    public byte[] Import(SourceAsset asset) => new TextTable(asset, static _ => { }).Write();
}
