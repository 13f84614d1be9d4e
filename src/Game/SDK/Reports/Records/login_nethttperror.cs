namespace VexaSDK.NewReport.JsonProperties;

/// <summary>A game service gave no answer, or an error.</summary>
public sealed class login_nethttperror : NewReportJsonPropertiesBase
{
    /// <summary>Tells what went wrong, in spite of its name.</summary>
    public string? login_uid { get; set; }

    public int? login_errorcode { get; set; }
}
