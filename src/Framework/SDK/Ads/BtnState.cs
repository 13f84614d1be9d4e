namespace VexaSDK;

/// <summary>How a video button stands.</summary>
public enum BtnState
{
    Hide = 0,

    /// <summary>Shown, but no video is ready.</summary>
    ActiveNotClick = 1,

    Active = 2,
}
