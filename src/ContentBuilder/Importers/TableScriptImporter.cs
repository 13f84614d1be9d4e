using System.Text;
using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>Runs the script of a table, and writes the rows in the game's format, one in each line.</summary>
internal sealed class TableScriptImporter : IContentImporter
{
    private const string SharedName = "shared.js";

    public AssetKind Kind => AssetKinds.Text;

    public bool IsShared(SourceFile file) => file.Name == SharedName || file.Name.EndsWith($".{SharedName}", StringComparison.Ordinal);

    public string FactsFor(SourceAsset asset)
        => string.Join('\n', GameEnumerations.NamedIn(asset).Select(static enumeration
            => $"{enumeration.Name} {string.Join(' ', GameEnumerations.MembersOf(enumeration))}"));

    public byte[] Import(SourceAsset asset)
    {
        var table = TableRows.Of(JsonElement.Parse(TableScript.Run(asset)));
        return Encoding.UTF8.GetBytes(string.Concat(table.Rows.Select(row => row.GetRawText() + "\r\n")));
    }
}
