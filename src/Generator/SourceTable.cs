using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Pavik.Generator;

/// <summary>Reads a text file from which code is generated, one thing a line. A line in brackets begins a section, and one with '#' is a comment.</summary>
internal static class SourceTable
{
    private static readonly DiagnosticDescriptor UnreadableLineError = new(
        "PAVIK001", "Unreadable line", "'{0}' is not understood: {1}", "Generator", DiagnosticSeverity.Error, isEnabledByDefault: true);

    /// <summary>Generates code from the file with this name, again after each change.</summary>
    /// <param name="write">Called with each line and its section. Throws a <see cref="FormatException"/> if it cannot read the line.</param>
    public static void Register(IncrementalGeneratorInitializationContext context, string fileName, Action<TableLine, CodeFiles> write)
    {
        var tables = context.AdditionalTextsProvider.Where(file => Path.GetFileName(file.Path) == fileName);
        context.RegisterSourceOutput(tables, (output, file) =>
        {
            var files = new CodeFiles();
            var section = "";
            foreach (var line in file.GetText(output.CancellationToken)!.Lines)
            {
                var text = line.ToString().Trim();
                if (text.Length == 0 || text[0] == '#')
                    continue;
                if (text[0] == '[')
                    section = text.Trim('[', ']');
                else
                    WriteOrReportError(new TableLine(section, text), line);
            }

            files.AddTo(output);

            void WriteOrReportError(TableLine entry, TextLine line)
            {
                try
                {
                    write(entry, files);
                }
                catch (FormatException failure)
                {
                    var place = Location.Create(file.Path, line.Span, new LinePositionSpan(new(line.LineNumber, 0), new(line.LineNumber, line.Span.Length)));
                    output.ReportDiagnostic(Diagnostic.Create(UnreadableLineError, place, entry.Text, failure.Message));
                }
            }
        });
    }
}
