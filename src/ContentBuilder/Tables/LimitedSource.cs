namespace Pavik.ContentBuilder;

/// <summary>Something that brings what is limited.</summary>
/// <param name="ADay">How much; 0 for what the limit does not count.</param>
/// <param name="Rows">The first and the last row of each column, such as "Mission.resources", or an empty list for all its rows; none for what stands in no row.</param>
internal sealed record LimitedSource(string What, double ADay = 0, Dictionary<string, int[]>? Rows = null);
