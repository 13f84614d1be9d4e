using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>Tells to what the values of a column refer, such as rows of another table. It comes from the export "names" of the table's script.</summary>
/// <param name="Column">
/// The name of the column, or a path to a value in its records. "Actions:Heal" means only those records of a list whose first value is "Heal".
/// "values if kind is 3" means only the rows that have 3 in the column "kind".
/// </param>
/// <param name="TargetKinds">
/// A table, "text", "sprite", "picture", or a sort of asset with its path, in which "*" is replaced by the value.
/// If there are several kinds, the values of a list have them by turns. Null is the kind of plain numbers, which refer to nothing.
/// </param>
internal sealed record ColumnReference(string Column, IReadOnlyList<string?> TargetKinds)
{
    private const string ConditionSeparator = " if ";
    private const string ComparisonOperator = " is ";

    private readonly string[] path = Column.Split(ConditionSeparator)[0].Split('.');
    private readonly string[] condition = Column.Split(ConditionSeparator) is [_, var asked] ? asked.Split(ComparisonOperator) : [];

    public static List<ColumnReference> ParseAll(JsonElement names) =>
    [
        .. names.EnumerateObject().Select(name => new ColumnReference(
            name.Name,
            name.Value.ValueKind == JsonValueKind.Array ? [.. name.Value.EnumerateArray().Select(GetKind)] : [GetKind(name.Value)])),
    ];

    /// <summary>The ids in a text. It can have several ids, each with further numbers behind it. Ids of 0 and below are left out.</summary>
    public static IEnumerable<int> ParseIds(string value)
        => value.Split(';').Select(entry => int.TryParse(entry.Split('_')[0].Split('-')[0], out var id) ? id : 0).Where(id => id > 0);

    /// <summary>The values of the column in this row that refer to something, each with the kind to which it refers.</summary>
    public IEnumerable<(string Kind, JsonElement Value)> FindReferences(JsonElement row)
    {
        if (condition is [var other, var wanted] && !FindValues(row, [other]).Any(value => value.ToString() == wanted))
            yield break;
        foreach (var value in FindValues(row, path))
            foreach (var (i, entry) in GetEntries(value).Index())
                if (TargetKinds[i % TargetKinds.Count] is { } kind)
                    yield return (kind, entry);
    }

    // A kind should be a text. Anything else is converted to text, so that the check reports it as an unknown kind.
    private static string? GetKind(JsonElement kind) => kind.ValueKind == JsonValueKind.Null ? null : kind.ToString();

    // A column can hold a single value in place of a list.
    private static JsonElement[] GetEntries(JsonElement value) => value.ValueKind == JsonValueKind.Array ? value.EnumerateArray().ToArray() : [value];

    private static IEnumerable<JsonElement> FindValues(JsonElement value, string[] path)
    {
        if (path.Length == 0)
            return [value];
        if (value.ValueKind == JsonValueKind.Array)
            return value.EnumerateArray().SelectMany(entry => FindValues(entry, path));
        var step = path[0].Split(':');
        if (value.ValueKind != JsonValueKind.Object || !value.TryGetProperty(step[0], out var inner))
            return [];
        if (step.Length == 1)
            return FindValues(inner, path[1..]);
        return GetEntries(inner)
            .Where(record => record.ValueKind == JsonValueKind.Object && record.EnumerateObject().FirstOrDefault().Value.ToString() == step[1])
            .SelectMany(record => FindValues(record, path[1..]));
    }
}
