using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>The result of a rule in a table's script (a "demand") for the values of one column.</summary>
/// <param name="MistakesByRow">The mistake in each row, by the row's index; empty if there is none.</param>
internal sealed record ColumnRuleResult(string Column, IReadOnlyList<string> MistakesByRow)
{
    public static List<ColumnRuleResult> ParseAll(JsonElement demands) =>
    [
        .. demands.EnumerateObject().Select(static demand => new ColumnRuleResult(
            demand.Name,
            [.. demand.Value.EnumerateArray().Select(static mistake => mistake.ToString())])),
    ];
}
