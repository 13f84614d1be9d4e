using System.Text;

namespace Pavik.ContentBuilder;

/// <summary>Converts the line ends of a text file to those that the game expects, whatever the editor has written.</summary>
internal sealed class TextFileImporter : IContentImporter
{
    public AssetKind Kind => AssetKinds.Text;

    public byte[] Import(SourceAsset asset)
        => Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(asset.File.ReadBytes()).ReplaceLineEndings("\r\n"));
}
