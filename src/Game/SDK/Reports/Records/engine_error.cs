namespace VexaSDK.NewReport.JsonProperties;

/// <summary>Something failed that the player should not have had to see.</summary>
public sealed class engine_error : NewReportJsonPropertiesBase
{
    public int? engine_errorid { get; set; }

    public string? engine_errormsg { get; set; }
}
