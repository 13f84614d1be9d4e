namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The preferences were saved.</summary>
public sealed class engine_save_userdata : NewReportJsonPropertiesBase
{
    public string? engine_data_info { get; set; }
}
