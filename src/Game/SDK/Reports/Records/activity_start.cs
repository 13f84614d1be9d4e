/*
 * Tells of a start in texts alone; a null or empty one leaves no key in the JSON.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>Something began that is worth counting.</summary>
public sealed class activity_start : NewReportJsonPropertiesBase, IModeRecord
{
    public string? mode_name { get; set; }

    public string? activity_name { get; set; }

    public string? activity_mode { get; set; }

    public string? activity_param { get; set; }
}
