/*
 * Carries one spent-item event; ReportManager.OnNewEvent takes the name from GetEventKey and the
 * properties from ToJson.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>The player spent an item.</summary>
public sealed class item_cost : NewReportJsonPropertiesBase, IModeRecord
{
    public string? mode_name { get; set; }

    public int? item_number { get; set; }

    public int? item_count { get; set; }

    public int? item_id { get; set; }

    public int? item_type1 { get; set; }

    public string? activity_param1 { get; set; }
}
