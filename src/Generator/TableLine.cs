namespace Pavik.Generator;

/// <summary>One line of a table, and the section that it stands in.</summary>
internal sealed class TableLine(string section, string line)
{
    private const string SummaryMark = " // ";

    private readonly int summaryStart = line.IndexOf(SummaryMark, StringComparison.Ordinal);

    public string Section => section;

    public string Text => summaryStart < 0 ? line : line.Substring(0, summaryStart).TrimEnd();

    /// <summary>What stands behind "//", as a comment in the code; empty without any.</summary>
    public string Summary => summaryStart < 0 ? "" : $"/// <summary>{line.Substring(summaryStart + SummaryMark.Length)}</summary>\n";
}
