/*
 * Turns each entry of Records.txt into a record class whose properties can be cleared and written
 * as JSON. GenerateRecord splits the entry into a head and a list of properties, from which
 * JoinLines builds the three parts of the class, one line for each property. Entries in the
 * section "sent" also get a method in ReportManager that passes the record to OnNewEvent.
 */
using Microsoft.CodeAnalysis;

namespace Pavik.Generator;

/// <summary>Generates the classes of the statistics' records, and methods that send the simple ones.</summary>
[Generator]
public sealed class ReportRecordGenerator : IIncrementalGenerator
{
    private const string RecordNamespace = "VexaSDK.NewReport.JsonProperties";
    private const string ModePropertyName = "mode_name";

    public void Initialize(IncrementalGeneratorInitializationContext context) => SourceTable.Register(context, "Records.txt", GenerateRecord);

    private static void GenerateRecord(TableLine line, CodeFiles files)
    {
        // Text ends before " // ", so a colon in the summary doesn't count here.
        var parts = line.Text.Split(':');
        if (parts.Length != 2)
            throw new FormatException("it should look like 'name IInterface: text number#'.");
        var (name, contract) = parts[0].Split(' ') is { Length: 2 } head ? (head[0], ", " + head[1]) : (parts[0], "");
        // The suffix "#" marks a number: "level# mode_name" gives "int? level" and "string?
        // mode_name". The names without it serve as both C# identifiers and JSON keys, so renaming
        // one changes the data that is written.
        var properties = parts[1].Split([' '], StringSplitOptions.RemoveEmptyEntries);
        var names = Array.ConvertAll(properties, static property => property.TrimEnd('#'));

        files.AddMember(RecordNamespace, name, $"{line.Summary}public sealed class {name} : NewReportJsonPropertiesBase{contract}", $$"""
            {{JoinLines(properties, static property => $"public {(property.EndsWith("#") ? "int" : "string")}? {property.TrimEnd('#')} {{ get; set; }}")}}

            public override void ClearProperties()
            {
            {{JoinLines(names, static name => name + " = null;")}}
            }

            private protected override void WriteProperties(System.Text.Json.Utf8JsonWriter writer)
            {
            {{JoinLines(names, static name => $"Write(writer, \"{name}\", {name});")}}
            }
            """);

        // The mode is set just before the event is passed on, so it replaces a value that the
        // caller has put into the record.
        if (line.Section == "sent")
            files.AddMember("VexaSDK", "ReportManager", "public sealed partial class ReportManager", $$"""
                public void NewReport_{{name}}({{RecordNamespace}}.{{name}} record)
                {
                {{(names.Contains(ModePropertyName) ? $"record.{ModePropertyName} = AppSetting.mineGameModelName;" : "")}}
                OnNewEvent(record);
                }

                """);
    }

    private static string JoinLines(string[] names, Func<string, string> write) => string.Join("\n", names.Select(write));
}
