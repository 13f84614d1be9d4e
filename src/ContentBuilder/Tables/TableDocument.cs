using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>A table of the framework, which is written as the game reads it: the rows in "Datas", and in "Names", which only the build reads, what their columns stand for.</summary>
internal static class TableDocument
{
    /// <exception cref="ContentException"/>
    public static TableRows Read(SourceFile file)
    {
        var root = file.ReadJson();
        return new TableRows(
            Find("Datas") is { ValueKind: JsonValueKind.Array } rows ? [.. rows.EnumerateArray()] : [],
            Find("Names") is { ValueKind: JsonValueKind.Object } names ? ColumnMeaning.ReadAll(names) : []);

        JsonElement? Find(string name) => root.ValueKind == JsonValueKind.Object && root.TryGetProperty(name, out var member) ? member : null;
    }
}
