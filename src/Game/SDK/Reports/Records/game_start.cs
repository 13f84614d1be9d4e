/*
 * Describes the stage at its start, with the base class writing the properties in the order they
 * have here and game_name last.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A stage begins.</summary>
public sealed class game_start : NewReportJsonPropertiesBase, IModeRecord
{
    public int? mode_level { get; set; }

    public string? mode_name { get; set; }

    public string? activity_mode { get; set; }

    public string? activity_param { get; set; }

    public string? mode_level_skin { get; set; }

    /// <summary>
    /// A step of 0 is reported, null is not.
    /// </summary>
    public int? activity_step_old2 { get; set; }

    public int? activity_step_old3 { get; set; }

    public int? mode_currentnum { get; set; }

    public string? mode_level_name { get; set; }
}
