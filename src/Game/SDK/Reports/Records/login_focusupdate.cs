namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The device is new to the account and takes all that it has.</summary>
public sealed class login_focusupdate : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }
}
