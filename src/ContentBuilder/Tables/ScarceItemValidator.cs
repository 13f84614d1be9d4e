/*
 * Compares the limits that one table declares with the rows of the given tables. Validate parses
 * the limits and hands them one by one to CheckLimit, which searches the reward columns for
 * limited items and looks for a listed source that covers the row. A row without such a source
 * becomes a problem of its own table, while unused sources and too high a daily sum are reported
 * at the limits themselves. The limited table must have limits before Validate is called.
 */
using System.Globalization;
using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>Checks the "limits" of a table with scarce items: only the sources that are listed there may give these items to players.</summary>
internal sealed class ScarceItemValidator(ContentTable limited, IReadOnlyList<ContentTable> tables, Action<ContentProblem> report)
{
    public void Validate()
    {
        try
        {
            foreach (var limit in ScarceItemLimit.ParseAll(limited.ScarceItemLimits!.Value))
                CheckLimit(limit);
        }
        catch (JsonException failure)
        {
            Report("export const limits", failure.Message);
        }
    }

    // The columns that are excluded here hold a price or a preview, which gives the player nothing.
    private static bool IsRewardColumn(string column) => !column.Contains("consume", StringComparison.OrdinalIgnoreCase)
        && !column.StartsWith("unlock", StringComparison.OrdinalIgnoreCase)
        && !column.EndsWith("preview", StringComparison.OrdinalIgnoreCase);

    private void CheckLimit(ScarceItemLimit limit)
    {
        // An empty row list falls back to the whole range of int, so it covers any id. [100, 200]
        // gives First 100 and Last 200, and [5] gives 5 for both.
        var listed = limit.Sources.SelectMany(static source => source.Rows ?? [])
            .Select(static rows => (Column: rows.Key, First: rows.Value.FirstOrDefault(int.MinValue), Last: rows.Value.LastOrDefault(int.MaxValue))).ToList();
        // Starts with all listed ranges and loses those that cover a row with a limited item, so
        // what remains after the loops is unused.
        var idle = listed.ToHashSet();
        foreach (var table in tables)
            foreach (var reference in table.References.Where(static reference => IsRewardColumn(reference.Column)))
                foreach (var row in table.Rows.Where(row => reference.FindReferences(row).Any(IsLimited)))
                {
                    var column = $"{table.Name}.{reference.Column}";
                    var id = ContentTable.GetId(row);
                    var sources = listed.FindAll(rows => rows.Column == column && rows.First <= id && id <= rows.Last);
                    idle.ExceptWith(sources);
                    if (sources.Count == 0)
                        table.AddProblem(row, reference.Column, limit.What,
                            $"{limit.What} come only from the sources that {limited.File.Path} lists as 'limits': "
                            + "give something else here, or add a source there with what it brings a day");
                }

        foreach (var (column, _, _) in idle)
            Report($"\"{column}\"", $"the sources list rows of {column}, but none of these rows gives {limit.What}: remove them from the sources");
        var sum = limit.Sources.Sum(static source => source.ADay);
        // Adding doubles leaves tiny errors: 0.1 + 0.2 is slightly more than 0.3, and without the
        // tolerance a limit of 0.3 would refuse it.
        if (sum > limit.Most + 1e-9)
            Report($"\"{limit.What}\"", string.Create(CultureInfo.InvariantCulture,
                $"the sources of {limit.What} bring {sum:0.##} a day, but the limit is {limit.Most}: let one of them give less"));

        // One value can list several ids, and a single limited id among them is enough.
        bool IsLimited((string Kind, JsonElement Value) named)
            => named.Kind == limited.Name && ColumnReference.ParseIds(named.Value.ToString()).Any(limit.Of.Contains);
    }

    private void Report(string near, string text) => report(new ContentProblem(limited.File.Path, limited.FindLineNumber(near), $"limits: {text}"));
}
