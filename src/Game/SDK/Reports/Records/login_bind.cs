namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A tourist's data belongs to an account from now on.</summary>
public sealed class login_bind : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }
}
