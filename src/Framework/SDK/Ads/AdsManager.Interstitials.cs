using System.Collections;

namespace VexaSDK;

/// <content>Advertisements between two parts of the game, and the strip along the edge of the screen. Who has them removed sees neither.</content>
public sealed partial class AdsManager
{
    private const string UsualKind = "0";
    private const string TimedKind = "1";
    private const string Opened = "1";
    private const float PauseSeconds = 0.5f;

    private float FirstInterstTimes;
    private bool isPausing;

    /// <summary>Told whether one has opened.</summary>
    public event Action<bool>? InterstPlayCallBack;

    public event Action? InterstCloseCallBack;

    public void ShowBanner(int Pos, bool filterHighMemorySDK)
    {
        if (!IsOpenRemoveAds_Override())
            ShowBannerStatic(Pos, filterHighMemorySDK);
    }

    public void HideBanner() => HideBannerStatic();

    /// <summary>None comes before the program has run for so many seconds.</summary>
    public void SetFirstInterstTimes(float seconds) => FirstInterstTimes = seconds;

    /// <param name="IsPauseGame">Holds the game up for a moment, so that no tap meets it while the advertisement opens.</param>
    public void ShowInterst(bool IsPauseGame)
    {
        if (!CheckCanShowInterst())
            return;
        ShowInterstitialStatic(GameName);
        if (IsPauseGame)
            Pause();
    }

    /// <param name="interName">The place in the game.</param>
    /// <inheritdoc cref="ShowInterst(bool)"/>
    public void ShowInterstNew(string interName, bool IsPauseGame) => ShowInterst(interName, UsualKind, IsPauseGame);

    /// <inheritdoc cref="ShowInterstNew"/>
    public void ShowTimerInterst(string interName, bool IsPauseGame) => ShowInterst(interName, TimedKind, IsPauseGame);

    public bool IsCanShowInters() => CheckCanShowInterst() && IsInterstitialReadyStatic(GameName, UsualKind);

    public bool IsCanShowTimerInters() => CheckCanShowInterst() && IsInterstitialReadyStatic(GameName, TimedKind);

    /// <summary>A message of the native side, as is the next.</summary>
    public void showInterstitialResult(string data)
    {
        CLog.AdsLog("Ads:收到插屏打开结果回调：" + data);
        InterstPlayCallBack?.Invoke(Util.DataParse(data).Text("result") == Opened);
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
        if (!isPausing)
            StartRoutine(Wait05());
    }

    private IEnumerator Wait05()
    {
        var (scale, input) = (Time.Scale, EventSystem.Current);
        isPausing = true;
        input?.Enabled = false;
        Time.Scale = 0;
        yield return Wait.RealSeconds(PauseSeconds);
        isPausing = false;
        Time.Scale = scale;
        if (input.IsAlive())
            input.Enabled = true;
    }
}
