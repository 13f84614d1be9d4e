namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The platform has answered to a login.</summary>
public sealed class login_sdk : NewReportJsonPropertiesBase
{
    public string? login_errormsg { get; set; }

    public int? login_result { get; set; }
}
