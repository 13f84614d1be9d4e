using System.Text.Json;
using System.Text.RegularExpressions;
using Proj_pavik;

namespace Pavik.ContentBuilder;

/// <summary>A table with everything that is needed to check it.</summary>
internal sealed class ContentTable(string name, SourceFile file, TableSource source)
{
    private readonly Dictionary<string, HashSet<int>> numbersByColumn = [];
    private readonly string[] lines = file.ReadText().Split('\n');

    // One mistake in a script can show in many rows, which are then reported as one problem.
    private readonly Dictionary<(int Line, string Column, string Reason), (string Text, int Count)> problems = [];

    public string Name => name;

    public SourceFile File => file;

    public IReadOnlyList<JsonElement> Rows => source.Rows;

    public IReadOnlyList<ColumnReference> References => source.References;

    public IReadOnlyList<ColumnRuleResult> RuleResults => source.RuleResults;

    public JsonElement? ScarceItemLimits => source.ScarceItemLimits;

    /// <summary>The words from which the script has calculated a number, if it has kept them.</summary>
    /// <param name="named">The table and the number, such as "EnemyTeam 10203".</param>
    public string? GetWordsForReference(string named) => source.WordsByReference?.TryGetProperty(named, out var words) == true ? words.ToString() : null;

    public static int GetId(JsonElement row) => GetIntegerOrZero(FindId(row));

    /// <summary>Whether any row has this number in the column.</summary>
    public bool ContainsNumber(int number, string column)
    {
        if (!numbersByColumn.TryGetValue(column, out var numbers))
        {
            var values = source.Rows.Select(row => column == nameof(ConfigRow.id) ? FindId(row) : FindValue(row, column));
            numbers = [.. values.Select(GetIntegerOrZero)];
            numbersByColumn.Add(column, numbers);
        }

        return numbers.Contains(number);
    }

    /// <summary>The row's id as it is written in the source; null if the row has no id, or is not a record.</summary>
    public static JsonElement? FindId(JsonElement row)
        => FindValue(row, nameof(ConfigRow.id)) ?? FindValue(row, "Id");

    /// <summary>The number of the first line with this text in the source; 0 if there is none.</summary>
    public int FindLineNumber(string text) => 1 + Array.FindIndex(lines, line => line.Contains(text));

    /// <param name="reason">The reason for the problem. Problems with the same reason, column and line are reported as one.</param>
    public void AddProblem(JsonElement row, string column, string reason, string text)
    {
        var id = FindId(row)?.ToString();
        // Finds the row's line by its id. Rows that the script calculates have no line of their own.
        var typed = new Regex($"""(?<!\w)"?id"?: "?{Regex.Escape(id ?? "none")}(?!\w)""", RegexOptions.IgnoreCase);
        var line = 1 + Array.FindIndex(lines, typed.IsMatch);
        var place = "row " + (id ?? $"{1 + source.Rows.TakeWhile(other => !other.Equals(row)).Count()} of the list");
        if (column.Length > 0)
            place += $", {column}";
        var (first, count) = problems.GetValueOrDefault((line, column, reason), ($"{place}: {text}", 0));
        problems[(line, column, reason)] = (first, count + 1);
    }

    public void ReportProblems(Action<ContentProblem> report)
    {
        foreach (var ((line, _, _), (text, count)) in problems)
            report(new ContentProblem(file.Path, line, count == 1 ? text : $"{text}; {count - 1} more alike"));
    }

    private static JsonElement? FindValue(JsonElement row, string column)
        => row.ValueKind == JsonValueKind.Object && row.TryGetProperty(column, out var value) ? value : null;

    private static int GetIntegerOrZero(JsonElement? value)
        => value is { ValueKind: JsonValueKind.Number } number && number.TryGetInt32(out var known) ? known : 0;
}
