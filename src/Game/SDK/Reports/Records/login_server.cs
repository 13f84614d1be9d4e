namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The account service has logged the player in, or failed to.</summary>
public sealed class login_server : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }

    public string? login_errormsg { get; set; }

    public int? login_result { get; set; }

    public int? login_isnewplayer { get; set; }

    public int? login_isnewdevice { get; set; }
}
