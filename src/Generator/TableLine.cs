namespace Pavik.Generator;

/// <summary>A line of a text file from which code is generated, and the section to which it belongs.</summary>
internal sealed class TableLine(string section, string line)
{
    private const string SummaryMark = " // ";

    private readonly int summaryStart = line.IndexOf(SummaryMark, StringComparison.Ordinal);

    public string Section => section;

    public string Text => summaryStart < 0 ? line : line.Substring(0, summaryStart).TrimEnd();

    /// <summary>The text behind "//" as a documentation comment for the generated code; empty if there is none.</summary>
    public string Summary => summaryStart < 0 ? "" : $"/// <summary>{line.Substring(summaryStart + SummaryMark.Length)}</summary>\n";
}
