namespace VexaSDK.NewReport.JsonProperties;

/// <summary>How fast the game's server answers.</summary>
public sealed class tcp_delay : NewReportJsonPropertiesBase
{
    public string? login_uid { get; set; }

    public int? login_delaytime { get; set; }

    public string? login_ip { get; set; }
}
