namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The account service is asked to log the player in.</summary>
public sealed class login_startserver : NewReportJsonPropertiesBase
{
    /// <summary>Who he is to the platform.</summary>
    public string? login_usreid { get; set; }
}
