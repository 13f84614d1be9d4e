namespace VexaSDK.NewReport.JsonProperties;

/// <summary>An activity can be used from now on.</summary>
public sealed class activity_unlock : NewReportJsonPropertiesBase, IModeRecord
{
    public string? mode_name { get; set; }

    public string? activity_name { get; set; }

    public string? activity_param { get; set; }

    public string? activity_param1 { get; set; }
}
