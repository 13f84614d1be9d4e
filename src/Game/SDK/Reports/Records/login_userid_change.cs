namespace VexaSDK.NewReport.JsonProperties;

/// <summary>Another player is logged in.</summary>
public sealed class login_userid_change : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }

    public string? login_lastuid { get; set; }
}
