namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A report about a button for rewarded videos.</summary>
public interface IVideoRecord
{
    int? mode_level { get; set; }

    string? mode_name { get; set; }

    string? video_name { get; set; }

    string? video_param1 { get; set; }

    string? video_param2 { get; set; }
}
