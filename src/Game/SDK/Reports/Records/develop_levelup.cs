/*
 * Reports growth as types in text and a level as a number.
 */
namespace VexaSDK.NewReport.JsonProperties;

/// <summary>Something of the player's grew.</summary>
public sealed class develop_levelup : NewReportJsonPropertiesBase, IModeRecord
{
    public string? mode_name { get; set; }

    public string? economy_type { get; set; }

    public string? develop_type { get; set; }

    /// <summary>
    /// Level 5 is written as 5 without quotes; null leaves the key out.
    /// </summary>
    public int? develop_lv { get; set; }

    public string? develop_type2 { get; set; }

    public string? develop_type3 { get; set; }
}
