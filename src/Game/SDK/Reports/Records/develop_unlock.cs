/*
 * Has no mode_name and is no IModeRecord, so code that works through that interface cannot fill it
 * in.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>Something new can grow.</summary>
public sealed class develop_unlock : NewReportJsonPropertiesBase
{
    public string? develop_type { get; set; }

    public string? develop_type2 { get; set; }

    public string? develop_type3 { get; set; }
}
