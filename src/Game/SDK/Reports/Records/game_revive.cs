/*
 * Reports a revival by mode, level and duration; level 3 and duration 40 alone give
 * {"mode_level":3,"_duration":40}.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The player came back to life.</summary>
public sealed class game_revive : NewReportJsonPropertiesBase, IModeRecord
{
    public int? mode_level { get; set; }

    public string? mode_name { get; set; }

    public int? _duration { get; set; }

    public string? mode_level_name { get; set; }
}
