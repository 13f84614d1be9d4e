namespace VexaSDK.NewReport.JsonProperties;

/// <summary>Device and account hold the same data.</summary>
public sealed class login_syndata_actionsuccess : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }
}
