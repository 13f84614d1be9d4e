namespace VexaSDK.NewReport.JsonProperties;

/// <summary>An event that also tells how the game is being played.</summary>
public interface IModeRecord
{
    string? mode_name { get; set; }
}
