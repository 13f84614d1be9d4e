namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The account has newer data than the device.</summary>
public sealed class login_synData_needUpdateData : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }

    public string? login_keys { get; set; }
}
