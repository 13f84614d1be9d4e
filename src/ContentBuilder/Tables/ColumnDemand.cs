using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>What a table's script found when it held its rows against a demand of its own.</summary>
/// <param name="Mistakes">What is wrong in each row, by the row's place; empty where nothing is.</param>
internal sealed record ColumnDemand(string Column, IReadOnlyList<string> Mistakes)
{
    public static List<ColumnDemand> ReadAll(JsonElement demands)
        => [.. demands.EnumerateObject().Select(static demand => new ColumnDemand(demand.Name, [.. demand.Value.EnumerateArray().Select(static mistake => mistake.ToString())]))];
}
