namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A step of the login begins.</summary>
public sealed class login_enterfsm : NewReportJsonPropertiesBase
{
    public string? login_fsmname { get; set; }
}
