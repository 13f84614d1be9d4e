using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>What the values of a column stand for outside their table.</summary>
/// <param name="Column">
/// A path into records; "Actions:Heal" takes only those records of a list whose first value is "Heal".
/// "values if kind is 3" leaves out all rows but those with 3 in that other column.
/// </param>
/// <param name="Kinds">
/// A table, "text", "sprite", "picture", or a sort of asset with its path, where "*" is the value.
/// Several serve a list by turns, and none stands for a plain number.
/// </param>
internal sealed record ColumnMeaning(string Column, IReadOnlyList<string?> Kinds)
{
    private const string Condition = " if ";
    private const string Comparison = " is ";

    private readonly string[] path = Column.Split(Condition)[0].Split('.');
    private readonly string[] condition = Column.Split(Condition) is [_, var asked] ? asked.Split(Comparison) : [];

    public static List<ColumnMeaning> ReadAll(JsonElement names) =>
    [
        .. names.EnumerateObject().Select(name => new ColumnMeaning(
            name.Name,
            name.Value.ValueKind == JsonValueKind.Array ? [.. name.Value.EnumerateArray().Select(KindOf)] : [KindOf(name.Value)])),
    ];

    /// <summary>A text can list several ids, each with numbers behind it; 0 and below stand for none.</summary>
    public static IEnumerable<int> IdsIn(string value)
        => value.Split(';').Select(entry => int.TryParse(entry.Split('_')[0].Split('-')[0], out var id) ? id : 0).Where(id => id > 0);

    /// <summary>Every value of the column in a row that stands for something, and for what.</summary>
    public IEnumerable<(string Kind, JsonElement Value)> ValuesIn(JsonElement row)
    {
        if (condition is [var other, var wanted] && !Find(row, [other]).Any(value => value.ToString() == wanted))
            yield break;
        foreach (var value in Find(row, path))
        {
            var turn = 0;
            foreach (var entry in value.ValueKind == JsonValueKind.Array ? value.EnumerateArray().ToArray() : [value])
                if (Kinds[turn++ % Kinds.Count] is { } kind)
                    yield return (kind, entry);
        }
    }

    // What is no text names no sort of thing either, and the check says so.
    private static string? KindOf(JsonElement kind) => kind.ValueKind == JsonValueKind.Null ? null : kind.ToString();

    private static IEnumerable<JsonElement> Find(JsonElement value, string[] path)
    {
        if (path.Length == 0)
            return [value];
        if (value.ValueKind == JsonValueKind.Array)
            return value.EnumerateArray().SelectMany(entry => Find(entry, path));
        var step = path[0].Split(':');
        if (value.ValueKind != JsonValueKind.Object || !value.TryGetProperty(step[0], out var inner))
            return [];
        return step.Length == 1
            ? Find(inner, path[1..])
            : (inner.ValueKind == JsonValueKind.Array ? inner.EnumerateArray().ToArray() : [inner])
                .Where(record => record.ValueKind == JsonValueKind.Object && record.EnumerateObject().FirstOrDefault().Value.ToString() == step[1])
                .SelectMany(record => Find(record, path[1..]));
    }
}
