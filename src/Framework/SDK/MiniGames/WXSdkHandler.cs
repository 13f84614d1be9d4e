namespace VexaSDK;

/// <summary>The connection between a mini-game and its host app. The build of the mini-game has to provide a subclass.</summary>
public abstract class WXSdkHandler
{
    /// <summary>To be called once in each frame.</summary>
    public abstract void Update();

    public abstract void CreateBanner(WXCreateBannerAdParam[] adverts);

    public abstract void CreateInterstitial(WXCreateInterstitialAdParam[] adverts);

    public abstract void CreateVideo(WXCreateRewardedVideoAdParam[] adverts);

    public abstract void ShowBanner();

    public abstract void HideBanner();

    public abstract void ShowInterstitial();

    /// <param name="callback">Called with the host's message, and with whether the video was watched to its end.</param>
    public abstract void ShowVideo(Action<string, bool> callback);

    public abstract bool AdsIsReady();

    public abstract void ReportEventNow(string eventStr, string labelStr);

    public abstract void ReportEventCount(string eventStr, string labelStr, WxReportType type);

    public abstract void OnNewEvent(string eventId, string jsonProperties);

    public abstract void ShareAppMessage(string title, string imgURL);

    public abstract string? GetOnlineConfigParams(string paramKey);

    public abstract void ShowToast(string msg);

    public abstract WXAccountInfo? GetAccountInfoSync();

    /// <param name="callback">Called with a code and the user.</param>
    public virtual void Login(int inOrOut, Action<int, string> callback) { }
}
