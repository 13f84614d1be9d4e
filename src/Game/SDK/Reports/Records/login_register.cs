namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The account is a new one.</summary>
public sealed class login_register : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }
}
