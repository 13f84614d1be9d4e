namespace VexaSDK;

/// <summary>What was already reported to the statistics about a button for rewarded videos.</summary>
public enum BtnReportState
{
    None = 0,

    /// <summary>The button exists.</summary>
    Create = 1,

    /// <summary>A video is ready for the button.</summary>
    Ready = 2,
}
