using System.Text.Json;
using Proj_pavik;

namespace Pavik.ContentBuilder;

/// <summary>A table as the check sees it.</summary>
internal sealed class ContentTable(string name, SourceFile file, TableScript script)
{
    private readonly HashSet<int> ids = [.. script.Rows.Select(IdOf)];

    public string Name => name;

    public SourceFile File => file;

    public IReadOnlyList<JsonElement> Rows => script.Rows;

    public IReadOnlyList<ColumnMeaning> Meanings => script.Meanings;

    public static int IdOf(JsonElement row) => row.TryGetProperty(nameof(ConfigRow.id), out var id) && id.TryGetInt32(out var number) ? number : 0;

    public bool Contains(int id) => ids.Contains(id);

    /// <summary>Leads to the line on which the row's id is written out, if there is one.</summary>
    public ContentProblem ProblemOf(JsonElement row, string column, string text)
    {
        var id = IdOf(row);
        var line = Array.FindIndex(file.ReadText().Split('\n'), line => line.Contains($"id: {id},"));
        return new ContentProblem(file.Path, Math.Max(line, 0) + 1, $"row {id}, {column}: {text}");
    }
}
