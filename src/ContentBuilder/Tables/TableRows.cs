using System.Text.Json;

namespace Pavik.ContentBuilder;

/// <summary>What the source of a table says: its rows, and what their columns stand for elsewhere.</summary>
internal sealed record TableRows(IReadOnlyList<JsonElement> Rows, IReadOnlyList<ColumnMeaning> Meanings);
