using System.Text;

namespace Pavik.ContentBuilder;

/// <summary>Gives a text file the line ends that the game splits its tables at, whatever the editor wrote.</summary>
internal sealed class TableImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Text;

    public byte[] Import(SourceAsset asset)
        => Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(asset.File.Read()).ReplaceLineEndings("\r\n"));
}
