/*
 * Compares the README of the tables with the tables themselves, which it gets by running their
 * scripts. The first test matches the rows that pay the items 2001 or 2003 with the listed ranges
 * in both directions; the second adds up the shares in the README's list.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Pavik.ContentBuilder.Tests;

/// <summary>The two things that hold growth back come only from where the README of the tables says.</summary>
public sealed partial class AlloyAndPartsTests
{
    private static readonly string ReadMe = GameTables.Read("l_config1/README.md");

    [Fact]
    public void OnlyListedRowsPayThem()
    {
        var paying = FindPayingRows();
        // The ranges include both ends, and a column is written as table name, dot, column, just
        // as FindPayingRows builds it.
        var listed = ListedRows().Matches(ReadMe).Select(static rows => (Column: rows.Groups[1].Value, First: int.Parse(rows.Groups[2].Value), Last: int.Parse(rows.Groups[3].Value))).ToList();
        Assert.DoesNotContain(paying, row => !listed.Exists(rows => rows.Column == row.Column && rows.First <= row.Id && row.Id <= rows.Last));
        // The other direction: a listed range in which no row pays is out of date.
        Assert.DoesNotContain(listed, rows => !paying.Exists(row => rows.Column == row.Column && rows.First <= row.Id && row.Id <= rows.Last));
    }

    [Fact]
    public void BeyondTheMissionsADayBringsOneMissionsWorth()
    {
        // The list is the only table there, and missions and their sweeps are its first lines.
        const int HeadAndMissions = 4;
        // Split puts an empty text before the first bar, so index 3 is the third cell.
        var shares = ReadMe.Split('\n').Where(static line => line.StartsWith('|')).Skip(HeadAndMissions).Select(static line => line.Split('|')[3]);
        Assert.InRange(shares.Sum(static share => double.Parse(share, CultureInfo.InvariantCulture)), 0, 1);
    }

    [GeneratedRegex(@"`(\w+\.[\w:.]+)` (\d+) to (\d+)")]
    private static partial Regex ListedRows();

    /// <summary>
    /// Matches a whole id at the start or after a semicolon: 2003 in "1001:3;2003:5", but neither
    /// 20031 nor 12003.
    /// </summary>
    [GeneratedRegex(@"(^|;)(2001|2003)(?!\d)")]
    private static partial Regex AlloyOrParts();

    /// <summary>
    /// A row appears once for each of its paying columns. The order varies because of AsParallel,
    /// so callers may only search the list.
    /// </summary>
    private static List<(string Column, int Id)> FindPayingRows()
    {
        using var content = new ContentFolder();
        foreach (var script in GameTables.Scripts)
            content.Add($"bundles/data/{script}", GameTables.Read(script));
        return
        [
            .. from asset in SourceTree.Read(content.Source).Bundles.SelectMany(static bundle => bundle.Assets).AsParallel()
               where asset.Importer is TableScriptImporter
               let table = TableRows.Of(JsonElement.Parse(TableScript.Run(asset)))
               from meaning in table.Meanings
               where !IsPriceOrPreview(meaning.Column)
               from row in table.Rows
               where meaning.ValuesIn(row).Any(static value => value.Kind == "STRItem" && AlloyOrParts().IsMatch(value.Value.ToString()))
               select ($"{asset.Name}.{meaning.Column}", ContentTable.IdOf(row)),
        ];
    }

    /// <summary>
    /// Such columns name the items without paying them out, so they would count as false sources.
    /// </summary>
    private static bool IsPriceOrPreview(string column)
        => column.Contains("consume", StringComparison.OrdinalIgnoreCase) || column.EndsWith("preview", StringComparison.OrdinalIgnoreCase);
}
