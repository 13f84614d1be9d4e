using System.Collections;

namespace VexaSDK;

/// <content>
/// Advertisements between two parts of the game (interstitials), and the banner at the edge of the screen.
/// Players who have removed advertisements see neither.
/// </content>
public sealed partial class AdsManager
{
    private const string DefaultAdvertKind = "0";
    private const string TimedAdvertKind = "1";
    private const string AdvertOpenedResult = "1";
    private const float AdvertPauseSeconds = 0.5f;

    private float FirstInterstTimes;
    private bool isGamePausing;

    /// <summary>Raised after an attempt to open an advertisement. The argument is whether it has opened.</summary>
    public event Action<bool>? InterstPlayCallBack;

    public event Action? InterstCloseCallBack;

    public void ShowBanner(int Pos, bool filterHighMemorySDK)
    {
        if (!IsOpenRemoveAds_Override())
            ShowBannerStatic(Pos, filterHighMemorySDK);
    }

    public void HideBanner() => HideBannerStatic();

    /// <summary>Sets how many seconds the program has to run before the first advertisement is shown.</summary>
    public void SetFirstInterstTimes(float seconds) => FirstInterstTimes = seconds;

    /// <param name="IsPauseGame">Whether the game pauses for a moment, so that it does not react to taps while the advertisement opens.</param>
    public void ShowInterst(bool IsPauseGame)
    {
        if (!CheckCanShowInterst())
            return;
        ShowInterstitialStatic(GameName);
        if (IsPauseGame)
            Pause();
    }

    /// <param name="interName">The place in the game where the advertisement is shown.</param>
    /// <inheritdoc cref="ShowInterst(bool)"/>
    public void ShowInterstNew(string interName, bool IsPauseGame) => ShowInterst(interName, DefaultAdvertKind, IsPauseGame);

    /// <inheritdoc cref="ShowInterstNew"/>
    public void ShowTimerInterst(string interName, bool IsPauseGame) => ShowInterst(interName, TimedAdvertKind, IsPauseGame);

    public bool IsCanShowInters() => CheckCanShowInterst() && IsInterstitialReadyStatic(GameName, DefaultAdvertKind);

    public bool IsCanShowTimerInters() => CheckCanShowInterst() && IsInterstitialReadyStatic(GameName, TimedAdvertKind);

    /// <summary>Called by the native side with whether an advertisement has opened.</summary>
    public void showInterstitialResult(string data)
    {
        CLog.AdsLog("Ads:收到插屏打开结果回调：" + data);
        InterstPlayCallBack?.Invoke(Util.DataParse(data).GetText("result") == AdvertOpenedResult);
    }

    public void showInterstitialClose()
    {
        CLog.AdsLog("Ads:收到插屏关闭回调");
        InterstCloseCallBack?.Invoke();
    }

    private void ShowInterst(string place, string kind, bool pauses)
    {
        if (!CheckCanShowInterst())
            return;
        ShowInterstitialResult(GameName, place, kind);
        if (pauses && IsInterstitialReadyStatic(GameName, kind))
            Pause();
    }

    private bool CheckCanShowInterst()
    {
        if (IsOpenRemoveAds_Override())
            return false;
        var seconds = SDKToolManager.Instance.GetDurationTimeStatic();
        if (seconds >= FirstInterstTimes)
        {
            MsgDispatcher.SendMessage(GlobalEventType.ShowInterst);
            return true;
        }

        CLog.AdsLog($"Ads:App运行时长为[{seconds}],设置的插屏第一次显示时间为[{FirstInterstTimes}] 是否显示插屏[{false}]");
        return false;
    }

    private void Pause()
    {
        if (!isGamePausing)
            StartRoutine(Wait05());
    }

    private IEnumerator Wait05()
    {
        var scale = Time.Scale;
        var input = EventSystem.Current;
        isGamePausing = true;
        input?.Enabled = false;
        Time.Scale = 0;
        yield return Wait.RealSeconds(AdvertPauseSeconds);
        isGamePausing = false;
        Time.Scale = scale;
        if (input.IsAlive())
            input.Enabled = true;
    }
}
