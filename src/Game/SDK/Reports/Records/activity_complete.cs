/*
 * The class name becomes the event's name and each property name a JSON key, so renaming either
 * changes the report.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>An activity is over.</summary>
public sealed class activity_complete : NewReportJsonPropertiesBase, IModeRecord
{
    public string? mode_name { get; set; }

    public string? activity_name { get; set; }

    public string? activity_param { get; set; }
}
