namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The account is new and takes all that the device has.</summary>
public sealed class login_focusupload : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }
}
