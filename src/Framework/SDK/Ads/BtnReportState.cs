namespace VexaSDK;

/// <summary>What the statistics know of a button for rewarded videos.</summary>
public enum BtnReportState
{
    None = 0,

    /// <summary>That it is there.</summary>
    Create = 1,

    /// <summary>That a video is ready for it.</summary>
    Ready = 2,
}
