/*
 * Runs the table's script, parses the JSON that it returns, and writes each row as a line of UTF-8
 * text.
 */
using System.Text;
using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>Runs the script of a table, and writes the rows in the game's format, one in each line.</summary>
internal sealed class TableScriptImporter : IContentImporter
{
    private const string SharedFileName = "shared.js";

    public AssetKind Kind => AssetKinds.Text;

    public bool IsSharedFile(SourceFile file) => file.Name == SharedFileName || file.Name.EndsWith($".{SharedFileName}", StringComparison.Ordinal);

    /// <summary>
    /// Gives a line for each enumeration that the table uses, with its name and members, so that
    /// this text changes when a member is added or renamed.
    /// </summary>
    public string DescribeExtraDependencies(SourceAsset asset)
        => string.Join('\n', GameEnumerations.FindUsedBy(asset).Select(static enumeration
            => $"{enumeration.Name} {string.Join(' ', GameEnumerations.GetMembers(enumeration))}"));

    public byte[] Import(SourceAsset asset)
    {
        var table = TableSource.Parse(JsonElement.Parse(TableScript.Run(asset)));
        // The last row ends with a line break too.
        return Encoding.UTF8.GetBytes(string.Concat(table.Rows.Select(row => row.GetRawText() + "\r\n")));
    }
}
