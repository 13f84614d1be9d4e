namespace VexaSDK;

/// <summary>What the platform can switch on and off in the game.</summary>
public enum SDKOpenFunction
{
    AdsVideo = 5,

    /// <summary>Closed while a store reviews the app.</summary>
    DesignMode = 6,

    /// <summary>A button leads to the privacy policy.</summary>
    ShowPolicy = 11,
}
