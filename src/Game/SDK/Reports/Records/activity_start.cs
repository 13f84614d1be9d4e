namespace VexaSDK.NewReport.JsonProperties;

/// <summary>Something began that is worth counting.</summary>
public sealed class activity_start : NewReportJsonPropertiesBase
{
    public string? activity_name { get; set; }
}
