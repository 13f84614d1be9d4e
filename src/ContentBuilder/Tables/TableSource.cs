using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>
/// The content of a table's source: the rows, the references of the columns ("names"), the results of its rules ("demands"),
/// its limits, and the words from which numbers were calculated.
/// </summary>
internal sealed record TableSource(
    IReadOnlyList<JsonElement> Rows,
    IReadOnlyList<ColumnReference> References,
    IReadOnlyList<ColumnRuleResult> RuleResults,
    JsonElement? ScarceItemLimits,
    JsonElement? WordsByReference)
{
    private const string RowsMember = "Datas";
    private const string NamesMember = "Names";
    private const string DemandsMember = "Demands";
    private const string LimitsMember = "Limits";
    private const string WordsMember = "Words";

    /// <summary>Reads an object with the rows and the names, as in the framework's own tables, or a list of rows. The game ignores the names.</summary>
    public static TableSource Parse(JsonElement document)
    {
        return new TableSource(
            (FindMember(RowsMember) ?? document) is { ValueKind: JsonValueKind.Array } rows ? [.. rows.EnumerateArray()] : [],
            FindMember(NamesMember) is { ValueKind: JsonValueKind.Object } names ? ColumnReference.ParseAll(names) : [],
            FindMember(DemandsMember) is { ValueKind: JsonValueKind.Object } demands ? ColumnRuleResult.ParseAll(demands) : [],
            FindMember(LimitsMember),
            FindMember(WordsMember));

        JsonElement? FindMember(string name) => document.ValueKind == JsonValueKind.Object && document.TryGetProperty(name, out var member) ? member : null;
    }

    /// <summary>Writes a table in the format that <see cref="Parse"/> reads. All arguments are JSON.</summary>
    public static string Serialize(string rows, string names, string demands, string limits, string words) => $$"""
        {"{{RowsMember}}":{{rows}},"{{NamesMember}}":{{names}},"{{DemandsMember}}":{{demands}},"{{LimitsMember}}":{{limits}},"{{WordsMember}}":{{words}}}
        """;
}
