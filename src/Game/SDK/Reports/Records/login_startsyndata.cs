namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The player's data is about to be brought in step with the account's.</summary>
public sealed class login_startsyndata : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }

    public int? login_isnewplayer { get; set; }

    public int? login_isfocusupdate { get; set; }
}
