/*
 * Forwards a mini-game's requests for advertisements, statistics, sharing and login to the single
 * handler that Init stores. Init has to come first, because a call made before it is dropped and
 * not kept for later. Most methods only pass their arguments on, while AdsIsReady logs a missing
 * handler and OnNewEventOnlyOnce first asks ReportManager whether the event may go out.
 */
namespace VexaSDK;

/// <summary>Passes calls to the host app of a mini-game. Without a handler, nothing happens and there are no answers.</summary>
public sealed class WXSdkManager
{
    /// <summary>
    /// Null until Init runs, which is why the methods reach it through the null-conditional
    /// operator.
    /// </summary>
    private WXSdkHandler? adsHandler;

    /// <summary>
    /// A second call replaces the handler, and the former one is not told.
    /// </summary>
    public void Init(WXSdkHandler handler) => adsHandler = handler;

    /// <inheritdoc cref="WXSdkHandler.Update"/>
    public void Update() => adsHandler?.Update();

    public void CreateBanner(params WXCreateBannerAdParam[] adverts) => adsHandler?.CreateBanner(adverts);

    public void CreateInterstitial(params WXCreateInterstitialAdParam[] adverts) => adsHandler?.CreateInterstitial(adverts);

    public void CreateVideo(params WXCreateRewardedVideoAdParam[] adverts) => adsHandler?.CreateVideo(adverts);

    public void ShowBanner() => adsHandler?.ShowBanner();

    public void HideBanner() => adsHandler?.HideBanner();

    public void ShowInterstitial() => adsHandler?.ShowInterstitial();

    /// <inheritdoc cref="WXSdkHandler.ShowVideo"/>
    public void ShowVideo(Action<string, bool> callback) => adsHandler?.ShowVideo(callback);

    public bool AdsIsReady()
    {
        if (adsHandler is null)
            Log.Warning("微信广告实例未初始化");
        // Without a handler the left side is null, and the comparison with true turns that into
        // false.
        return adsHandler?.AdsIsReady() == true;
    }

    public void ReportEventNow(string eventStr, string labelStr) => adsHandler?.ReportEventNow(eventStr, labelStr);

    public void ReportEventCount(string eventStr, string labelStr, WxReportType type) => adsHandler?.ReportEventCount(eventStr, labelStr, type);

    public void OnNewEvent(string eventId, string jsonProperties) => adsHandler?.OnNewEvent(eventId, jsonProperties);

    /// <summary>Reports an event, unless an event with this name was already reported on this device.</summary>
    public void OnNewEventOnlyOnce(string eventId, string jsonProperties)
    {
        if (ReportManager.Instance.CheckWebGLEventOnce(eventId))
            OnNewEvent(eventId, jsonProperties);
    }

    public void ShareAppMessage(string title, string imgURL) => adsHandler?.ShareAppMessage(title, imgURL);

    /// <summary>
    /// Null can mean that there is no handler, or that the handler itself returned null.
    /// </summary>
    public string? GetOnlineConfigParams(string paramKey) => adsHandler?.GetOnlineConfigParams(paramKey);

    public void ShowToast(string msg) => adsHandler?.ShowToast(msg);

    public WXAccountInfo? GetAccountInfoSync() => adsHandler?.GetAccountInfoSync();

    /// <inheritdoc cref="WXSdkHandler.Login"/>
    public void Login(int inOrOut, Action<int, string> callback) => adsHandler?.Login(inOrOut, callback);
}
