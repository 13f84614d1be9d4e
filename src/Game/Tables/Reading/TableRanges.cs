namespace Proj_pavik;

/// <summary>Finds the row for a number in tables whose rows stand for ranges of numbers.</summary>
internal static class TableRanges
{
    /// <summary>Returns the first row whose range contains the number; the last row if there is none.</summary>
    /// <param name="withEnd">Whether the last number of a range still belongs to it.</param>
    public static TRow? FindOrLast<TRow>(List<TRow> rows, Func<TRow, int[]> rangeOf, int number, bool withEnd) where TRow : ConfigRow
        => rows.Find(row => rangeOf(row) is [var first, var last, ..] && number >= first && (withEnd ? number <= last : number < last)) ?? rows.LastOrDefault();
}
