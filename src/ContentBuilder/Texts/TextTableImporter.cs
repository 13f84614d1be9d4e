namespace Pavik.ContentBuilder;

/// <summary>Writes the table with all texts. It reports no mistakes, because the check does this.</summary>
internal sealed class TextTableImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Text;

    public byte[] Import(SourceAsset asset) => new TextTable(asset, static _ => { }).Serialize();
}
