namespace Pavik.ContentBuilder;

/// <summary>A source that may give a scarce item to players.</summary>
/// <param name="ADay">How much the source gives in a day; 0 if it does not count for the limit.</param>
/// <param name="Rows">
/// For each column, such as "Mission.resources", the ids of the first and the last row that belong to this source.
/// An empty list means all rows. Null if the source is in no table.
/// </param>
internal sealed record ScarceItemSource(string What, double ADay = 0, Dictionary<string, int[]>? Rows = null);
