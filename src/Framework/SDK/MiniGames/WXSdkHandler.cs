namespace VexaSDK;

/// <summary>What a mini-game's build brings along to speak with its host.</summary>
public abstract class WXSdkHandler
{
    /// <summary>Once a frame.</summary>
    public abstract void Update();

    public abstract void CreateBanner(WXCreateBannerAdParam[] adverts);

    public abstract void CreateInterstitial(WXCreateInterstitialAdParam[] adverts);

    public abstract void CreateVideo(WXCreateRewardedVideoAdParam[] adverts);

    public abstract void ShowBanner();

    public abstract void HideBanner();

    public abstract void ShowInterstitial();

    /// <param name="callback">Hears the host's words and whether the video was watched to its end.</param>
    public abstract void ShowVideo(Action<string, bool> callback);

    public abstract bool AdsIsReady();

    public abstract void ReportEventNow(string eventStr, string labelStr);

    public abstract void ReportEventCount(string eventStr, string labelStr, WxReportType type);

    public abstract void OnNewEvent(string eventId, string jsonProperties);

    public abstract void ShareAppMessage(string title, string imgURL);

    public abstract string? GetOnlineConfigParams(string paramKey);

    public abstract void ShowToast(string msg);

    public abstract WXAccountInfo? GetAccountInfoSync();

    /// <param name="callback">Hears a code and the user.</param>
    public virtual void Login(int inOrOut, Action<int, string> callback) { }
}
