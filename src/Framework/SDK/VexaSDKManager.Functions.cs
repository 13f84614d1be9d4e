using System.Collections;

namespace VexaSDK;

/// <content>The functions that the platform can switch on and off, and the buttons that are only shown while their function is on.</content>
public sealed partial class VexaSDKManager
{
    private static readonly Dictionary<SDKOpenFunction, (Func<bool> IsOpen, Action? Click)> Functions = new()
    {
        [SDKOpenFunction.InstallVersion] = (static () => AppInfoManager.Instance.IsInstallVersion(), null),
        [SDKOpenFunction.FirstStartVer] = (static () => AppInfoManager.Instance.IsFirstStartVer(), null),
        [SDKOpenFunction.IsWifi] = (static () => AppInfoManager.Instance.IsWifi(), null),
        [SDKOpenFunction.ShowMoreGameStatic] = (static () => AppInfoManager.Instance.ShowMoreGameStatic(), null),
        [SDKOpenFunction.AdsVideo] = (static () => AdsManager.Instance.IsCanShowVideo(), AdsVideoFunction),
        [SDKOpenFunction.DesignMode] = (static () => AppInfoManager.Instance.GetDesignModeStatic() == 0, null),
        [SDKOpenFunction.ShowShare] = (static () => AppUserManager.Instance.IsShowShare_Override(), null),
        [SDKOpenFunction.ShowLogin] = (
            static () => AppUserManager.Instance.ShowLogin_Override(),
            static () => AppUserManager.Instance.LoginComStatic(1)),
        [SDKOpenFunction.ShowFeedback] = (
            static () => AppUserManager.Instance.IsShowFeedback(),
            static () => AppUserManager.Instance.ShowFeedback()),
        [SDKOpenFunction.GDPRUser] = (
            static () => AppUserManager.Instance.IsRequestLocationInEeaOrUnknownStatic(),
            static () => AppUserManager.Instance.ShowGDPRDialogStatic()),
        [SDKOpenFunction.ShowPolicy] = (
            static () => SDKToolManager.Instance.IsShowPolicy(),
            static () => SDKToolManager.Instance.GotoPrivacyPolicyStatic()),
        [SDKOpenFunction.ShowUserProtocol] = (
            static () => SDKToolManager.Instance.IsShowPolicy(),
            static () => SDKToolManager.Instance.GotoTermsServiceStatic()),
        [SDKOpenFunction.ShowRealName] = (static () => SDKToolManager.Instance.IsShowRealNameRegistration(), null),
        [SDKOpenFunction.ShowContactInfo] = (static () => SDKToolManager.Instance.IsShowContactInformation(), null),
        [SDKOpenFunction.VideoIsReady] = (static () => AdsManager.Instance.isVideoReady(), null),
        [SDKOpenFunction.ShowEvaluate] = (static () => AppUserManager.Instance.IsShowEvaluate(), null),
        [SDKOpenFunction.ShowGameBanHao] = (
            static () => SDKToolManager.Instance.GetGameBanHaoType() == 0,
            static () => SDKToolManager.Instance.ShowGameBanHao()),
        [SDKOpenFunction.ShowOppoGameCenter] = (
            static () => SDKToolManager.Instance.CanShowOppoGameCenterStatic(),
            static () => SDKToolManager.Instance.OpenOppoGameCenterStatic()),
        [SDKOpenFunction.DrawVideo] = (
            static () => AdsManager.Instance.GetDrawVideoButtonStatusStatic() == 1,
            static () => AdsManager.Instance.ShowDrawVideoStatic()),
        [SDKOpenFunction.PrivacyRecall] = (
            static () => AppInfoManager.Instance.ShowPrivacyRecallStatic(),
            static () => AppInfoManager.Instance.OpenPrivacyRecallActStatic()),
    };

    private readonly Dictionary<SDKOpenFunction, bool> functionStates = [];

    // Weak references, because a button would otherwise keep its closed window in memory.
    private readonly Dictionary<SDKOpenFunction, List<WeakReference<Button>>> functionButtons = [];
    private bool bindsClicks;

    /// <summary>Whether the game shows no message when the player clicks a video button and no video is ready.</summary>
    public static bool CloseAdsTips { get; set; }

    /// <param name="refresh">Whether to ask the platform again. Otherwise its last answer is used.</param>
    public bool GetSDKOpenFunctionState(SDKOpenFunction function, bool refresh)
    {
        CLog.SDKLog($"{function}==IsRefresh=={refresh}");
        if (refresh || !functionStates.ContainsKey(function))
            SetSDKFunctionState(function, Functions.TryGetValue(function, out var known) && known.IsOpen());
        CLog.SDKLog($"{function}==Get=={functionStates[function]}");
        return functionStates[function];
    }

    public void SetSDKFunctionState(SDKOpenFunction function, bool isOpen)
    {
        CLog.SDKLog(function + (functionStates.ContainsKey(function) ? "======" : "Add======") + isOpen);
        functionStates[function] = isOpen;
    }

    /// <summary>
    /// Shows these buttons only while the function is switched on.
    /// A click calls the platform's function, except for buttons that were bound before the end of the SDK layer's first frame.
    /// </summary>
    public void BindFunctionBtn(SDKOpenFunction function, ReadOnlySpan<Button> buttons)
    {
        if (!functionButtons.TryGetValue(function, out var bound))
        {
            bound = [];
            functionButtons.Add(function, bound);
        }

        bound.RemoveAll(static one => GetAliveButton(one) is null);
        foreach (var button in buttons)
        {
            if (bindsClicks && Functions.TryGetValue(function, out var known) && known.Click is { } click)
                button.AddClick(click);
            bound.Add(new WeakReference<Button>(button));
            button.SceneObject.SetActive(GetSDKOpenFunctionState(function, refresh: false));
        }
    }

    /// <summary>Shows or hides the function's buttons by its last known state.</summary>
    public void ReshsdkFunctionBtnState(SDKOpenFunction function)
    {
        foreach (var button in GetAliveButtons(function))
            button.SceneObject.SetActive(GetSDKOpenFunctionState(function, refresh: false));
    }

    /// <summary>Asks whether a rewarded video is ready, and tells the buttons.</summary>
    public void CheckVideoIsReady()
    {
        if (SDKExtension.IsOpen(SDKOpenFunction.AdsVideo))
            ChangeVideoBtnState(AdsManager.Instance.isVideoReady());
    }

    /// <summary>Tells all video buttons whether a video is ready.</summary>
    public void ChangeVideoBtnState(bool isReady)
    {
        if (!SDKExtension.IsOpen(SDKOpenFunction.AdsVideo))
            return;
        SetSDKFunctionState(SDKOpenFunction.VideoIsReady, isReady);
        foreach (var button in GetAliveButtons(SDKOpenFunction.AdsVideo))
            if (button is IVexaVideoBtn video)
                video.SetButtonState(isReady ? BtnState.Active : BtnState.ActiveNotClick);
    }

    private static void AdsVideoFunction()
    {
        if (!CloseAdsTips && !SDKExtension.IsOpen(SDKOpenFunction.VideoIsReady))
            SDKToolManager.Instance.ShowToast(FerroxLang.Get("Sdk_NoAdsTips"));
    }

    private static Button? GetAliveButton(WeakReference<Button> bound) => bound.TryGetTarget(out var button) && button.IsAlive() ? button : null;

    private List<Button> GetAliveButtons(SDKOpenFunction function)
        => [.. functionButtons.GetValueOrDefault(function, []).Select(GetAliveButton).OfType<Button>()];

    private IEnumerator InitSDKOpenFunction()
    {
        yield return Wait.EndOfFrame;
        bindsClicks = true;
    }
}
