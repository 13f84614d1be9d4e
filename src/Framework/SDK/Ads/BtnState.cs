namespace VexaSDK;

/// <summary>The state of a button for rewarded videos.</summary>
public enum BtnState
{
    Hide = 0,

    /// <summary>The button is shown, but no video is ready.</summary>
    ActiveNotClick = 1,

    Active = 2,
}
