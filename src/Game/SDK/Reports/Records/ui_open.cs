namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A window was opened.</summary>
public sealed class ui_open : NewReportJsonPropertiesBase
{
    public string? ui_name { get; set; }
}
