namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A step of the login has ended.</summary>
public sealed class login_leavefsm : NewReportJsonPropertiesBase
{
    public string? login_fsmname { get; set; }
}
