/*
 * Carries two old steps as numbers beside the texts; whatever is left unset stays out of the JSON.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>An activity paid its reward.</summary>
public sealed class activity_reward : NewReportJsonPropertiesBase, IModeRecord
{
    public string? mode_name { get; set; }

    public string? activity_name { get; set; }

    public string? activity_mode { get; set; }

    public string? activity_mode1 { get; set; }

    public string? activity_param { get; set; }

    /// <summary>
    /// Null leaves the step out, while 0 is written as a number.
    /// </summary>
    public int? activity_step_old { get; set; }

    public string? activity_param1 { get; set; }

    public int? activity_step_old2 { get; set; }

    public string? activity_param2 { get; set; }
}
