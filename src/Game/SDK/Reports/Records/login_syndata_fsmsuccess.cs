namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The player's data is in step with the server's.</summary>
public sealed class login_syndata_fsmsuccess : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }
}
