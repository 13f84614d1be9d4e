namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A login or a change of the account begins.</summary>
public sealed class login_request : NewReportJsonPropertiesBase
{
    /// <summary>1 for a login, 0 for a change of the account.</summary>
    public int? login_type { get; set; }
}
