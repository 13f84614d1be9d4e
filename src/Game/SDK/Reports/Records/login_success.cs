namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The player is logged in.</summary>
public sealed class login_success : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }
}
