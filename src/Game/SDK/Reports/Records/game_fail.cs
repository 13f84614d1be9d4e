/*
 * Describes a lost stage by level, mode and duration, leaving out of the JSON what is unset.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A stage is lost.</summary>
public sealed class game_fail : NewReportJsonPropertiesBase, IModeRecord
{
    public int? mode_level { get; set; }

    public string? mode_name { get; set; }

    public int? activity_step_old { get; set; }

    public string? activity_param1 { get; set; }

    /// <summary>
    /// The underscore is part of the JSON key.
    /// </summary>
    public int? _duration { get; set; }

    public string? mode_level_name { get; set; }
}
