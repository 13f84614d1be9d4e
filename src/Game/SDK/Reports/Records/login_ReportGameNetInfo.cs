/*
 * Filled by ReportManager.ReportGameNetInfo, which drops empty, jar and file addresses and sends
 * nothing while NetReportOff is set.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>How a web request went.</summary>
public sealed class login_ReportGameNetInfo : NewReportJsonPropertiesBase
{
    public string? result { get; set; }

    public string? login_errormsg { get; set; }

    public int? login_errorcode { get; set; }

    public int? login_time { get; set; }

    public int? login_nettype { get; set; }

    public string? login_url { get; set; }
}
