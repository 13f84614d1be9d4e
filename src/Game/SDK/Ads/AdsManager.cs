namespace VexaSDK;

/// <summary>The platform's advertisements.</summary>
public sealed class AdsManager : SDKFacade<AdsManager>
{
    /// <summary>The game and its mode, by which the platform tells placements apart.</summary>
    public string GameName { get; set; } = "";

    public void HideBanner() => Route(static sdk => sdk.HideBannerStatic(), AdsAndroid.HideBannerStatic);

    /// <summary>Whether the game may offer rewards for watching videos.</summary>
    public bool IsCanShowVideo() => AppSetting.IsVersionPackage || Route(static sdk => sdk.IsShowVideoStatic(), AdsAndroid.IsShowVideoStatic);
}
