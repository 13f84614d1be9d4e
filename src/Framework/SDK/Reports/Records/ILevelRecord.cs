namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A report about something that happens in a stage, with its time.</summary>
public interface ILevelRecord
{
    int? mode_level { get; set; }

    string? mode_name { get; set; }

    int? _duration { get; set; }
}
