using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>What the source of a table says: its rows, what their columns stand for elsewhere, how they keep its own demands, which of them are limited, and the words that numbers were made of.</summary>
internal sealed record TableRows(IReadOnlyList<JsonElement> Rows, IReadOnlyList<ColumnMeaning> Meanings, IReadOnlyList<ColumnDemand> Demands, JsonElement? Limits, JsonElement? Words)
{
    private const string RowsMember = "Datas";
    private const string NamesMember = "Names";
    private const string DemandsMember = "Demands";
    private const string LimitsMember = "Limits";
    private const string WordsMember = "Words";

    /// <summary>From the form in which the framework's own tables are written; the game passes over the names. The rows may also stand alone.</summary>
    public static TableRows Of(JsonElement document)
    {
        return new TableRows(
            (Find(RowsMember) ?? document) is { ValueKind: JsonValueKind.Array } rows ? [.. rows.EnumerateArray()] : [],
            Find(NamesMember) is { ValueKind: JsonValueKind.Object } names ? ColumnMeaning.ReadAll(names) : [],
            Find(DemandsMember) is { ValueKind: JsonValueKind.Object } demands ? ColumnDemand.ReadAll(demands) : [],
            Find(LimitsMember),
            Find(WordsMember));

        JsonElement? Find(string name) => document.ValueKind == JsonValueKind.Object && document.TryGetProperty(name, out var member) ? member : null;
    }

    /// <summary>The same form, from JSON.</summary>
    public static string Write(string rows, string names, string demands, string limits, string words)
        => $$"""{"{{RowsMember}}":{{rows}},"{{NamesMember}}":{{names}},"{{DemandsMember}}":{{demands}},"{{LimitsMember}}":{{limits}},"{{WordsMember}}":{{words}}}""";
}
