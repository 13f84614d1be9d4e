/*
 * Has the same properties as game_revive, so only the class name, used as the event's name, tells
 * them apart.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A stage goes on.</summary>
public sealed class game_progress : NewReportJsonPropertiesBase, IModeRecord
{
    public int? mode_level { get; set; }

    public string? mode_name { get; set; }

    public int? _duration { get; set; }

    public string? mode_level_name { get; set; }
}
