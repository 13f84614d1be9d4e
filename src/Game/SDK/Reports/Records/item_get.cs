namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The player gained an item, or watched an advertisement to its end.</summary>
public sealed class item_get : NewReportJsonPropertiesBase, IModeRecord
{
    public string? mode_name { get; set; }

    public int? item_number { get; set; }

    public int? item_count { get; set; }

    public int? item_id { get; set; }

    public int? item_type1 { get; set; }

    public string? activity_param1 { get; set; }

    public string? activity_param2 { get; set; }

    public string? activity_param3 { get; set; }
}
