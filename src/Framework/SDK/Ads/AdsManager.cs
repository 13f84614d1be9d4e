namespace VexaSDK;

/// <summary>The platform's advertisements.</summary>
public sealed partial class AdsManager : SDKFacade<AdsManager>
{
    /// <summary>The name of the game and its mode, with which the platform distinguishes the places of advertisements.</summary>
    public string GameName { get; set; } = "SDKTest";

    /// <summary>Removes all advertisements, except for those that the player asks for.</summary>
    public void SetRemoveAds_M()
    {
        if (GetRemoveAdsState() == 1)
            CLog.AdsLog("Ads:已经处于去广告状态了");
        else
            SetRemoveAdsStatic();
    }

    /// <summary>Whether the player sees no advertisements, because they were removed or the platform has none.</summary>
    public bool IsOpenRemoveAds_Override() => GetRemoveAdsState_Override() == 1;

    /// <inheritdoc cref="GetRemoveAdsState"/>
    public int GetRemoveAdsState_Override()
    {
        if (GetRemoveAdsState() != 1)
            return 0;
        CLog.ReleaseLog("去广告标记1为1");
        return 1;
    }

    /// <summary>Whether the game may offer rewards for watching videos.</summary>
    public bool IsCanShowVideo() => AppSetting.IsVersionPackage || IsShowVideoStatic();

    /// <summary>Whether a rewarded video can be shown now. While a store reviews the app, this also depends on the platform's setting.</summary>
    public bool isVideoReady()
    {
        if (AppSetting.IsVersionPackage)
            return true;
        var isReviewed = !SDKExtension.IsOpen(SDKOpenFunction.DesignMode);
        if (!isReviewed)
            return IsVideoReadyStatic();
        if (!IsVideoDefaultShowStatic())
            return false;
        CLog.Log("审核开，平台通知开启激励视频");
        return IsVideoReadyStatic();
    }
}
