namespace Proj_pavik;

/// <summary>For tables whose rows cut a scale into ranges, each with a first and a last number.</summary>
internal static class TableRanges
{
    /// <summary>The first row whose range holds the number; the last row when none does.</summary>
    /// <param name="withEnd">Whether the last number belongs to the range.</param>
    public static TRow? Find<TRow>(List<TRow> rows, Func<TRow, int[]> rangeOf, int number, bool withEnd) where TRow : ConfigRow
        => rows.Find(row => rangeOf(row) is [var first, var last, ..] && number >= first && (withEnd ? number <= last : number < last)) ?? rows.LastOrDefault();
}
