/*
 * Carries the account and the error text of one failed login.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A login has failed.</summary>
public sealed class login_fail : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }

    public string? login_errormsg { get; set; }
}
