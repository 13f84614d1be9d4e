using System.Text.Json;
using Proj_pavik;

namespace Pavik.ContentBuilder;

/// <summary>A table as the check sees it.</summary>
internal sealed class ContentTable(string name, SourceFile file, TableRows source)
{
    private readonly HashSet<int> ids = [.. source.Rows.Select(IdOf)];
    private readonly string[] lines = file.ReadText().Split('\n');

    // Rows that a script calculates are wrong together, and for one reason.
    private readonly Dictionary<(int Line, string Column, string Reason), (string Text, int Count)> problems = [];

    public string Name => name;

    public SourceFile File => file;

    public IReadOnlyList<JsonElement> Rows => source.Rows;

    public IReadOnlyList<ColumnMeaning> Meanings => source.Meanings;

    public IReadOnlyList<ColumnDemand> Demands => source.Demands;

    public static int IdOf(JsonElement row) => FindId(row) is { ValueKind: JsonValueKind.Number } id && id.TryGetInt32(out var number) ? number : 0;

    public bool Contains(int id) => ids.Contains(id);

    /// <summary>The id as the source has it; none for a row that leaves it out or is no record.</summary>
    public static JsonElement? FindId(JsonElement row)
        => row.ValueKind != JsonValueKind.Object ? null : row.TryGetProperty(nameof(ConfigRow.id), out var id) || row.TryGetProperty("Id", out id) ? id : null;

    /// <param name="reason">The same for all rows in which one mistake shows.</param>
    public void Add(JsonElement row, string column, string reason, string text)
    {
        var id = FindId(row)?.ToString();
        var line = 1 + Array.FindIndex(lines, line => line.Contains($"id: {id},") || line.Contains($"\"id\": {id},", StringComparison.OrdinalIgnoreCase));
        var place = string.Join(", ", new[] { $"row {id ?? $"{1 + source.Rows.TakeWhile(other => !other.Equals(row)).Count()} of the list"}", column }.Where(static part => part.Length > 0));
        var (first, count) = problems.GetValueOrDefault((line, column, reason), ($"{place}: {text}", 0));
        problems[(line, column, reason)] = (first, count + 1);
    }

    public void Report(Action<ContentProblem> report)
    {
        foreach (var ((line, _, _), (text, count)) in problems)
            report(new ContentProblem(file.Path, Math.Max(line, 1), count == 1 ? text : $"{text}; {count - 1} more alike"));
    }
}
