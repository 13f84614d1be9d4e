/*
 * Tells of a success in texts alone, with numbered modes and params as separate JSON keys.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>Something was achieved in an activity.</summary>
public sealed class activity_success : NewReportJsonPropertiesBase, IModeRecord
{
    public string? mode_name { get; set; }

    public string? activity_name { get; set; }

    public string? activity_mode1 { get; set; }

    public string? activity_param1 { get; set; }

    public string? activity_param2 { get; set; }

    /// <summary>
    /// Stands before activity_mode2, and the JSON keeps that order.
    /// </summary>
    public string? activity_mode3 { get; set; }

    public string? activity_mode2 { get; set; }
}
