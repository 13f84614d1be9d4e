using CommonGameModule.Debugger;

namespace VexaSDK;

/// <summary>
/// The root of the SDK layer. It creates the layer's parts, and receives the messages of the native side,
/// which calls the methods that begin with a small letter.
/// </summary>
public sealed partial class VexaSDKManager : Component
{
    /// <summary>The name of the object to which the native side sends its messages.</summary>
    public const string adsObjName = "VexaSDKManager";

    /// <summary>Whether a single native class gets all calls. Otherwise there is one class for each area.</summary>
    public static bool useCommonGameActHelper = true;

    private static readonly ISDK DisabledSdk = new NullSDK();

    private readonly BackKeyHandler backKeyHandler = new();
    private readonly TestModeTapDetector testModeTapDetector = new();
    private Action<string>? startGameCallback;

    /// <summary>Raised when the player has used the platform's own back function, with its code.</summary>
    public event Action<string>? BackPressed;

    public static VexaSDKManager Instance => PersistentComponent<VexaSDKManager>.AliveInstance;

    /// <summary>Whether the parts of the SDK layer have been created.</summary>
    public bool IsInstance { get; private set; }

    /// <summary>Whether other code handles the back key.</summary>
    public bool IsIgnoreBackKey { get; set; }

    /// <summary>The SDK that answers while the game runs as a mini-game.</summary>
    public ISDK? OtherPlatformSdk
    {
        get;
        set
        {
            field = value;
            CLog.FrameworkLog("设置其他渠道SDK：" + value);
        }
    }

    /// <summary>The SDK that answers in place of the native side; null if the native side answers itself.</summary>
    internal static ISDK? SubstituteSDK
    {
        get
        {
            if (AppSetting.IsIgnoreSDK)
                return DisabledSdk;
            return Instance.OtherPlatformSdk is { } other && AppSetting.IsXYXNativeMode ? other : null;
        }
    }

    /// <summary>Starts the SDK layer, or prepares it for the next game.</summary>
    public static void InitSDK()
    {
        CLog.ReleaseLog($"初始化SDK: useCommonGameActHelper={useCommonGameActHelper} 请确保keep_sign_code={(useCommonGameActHelper ? 0 : 1)}");
        CloseAdsTips = false;
        VideoBtnManager.ResetInit();
        var manager = Instance;
        manager.AddSdkComponent<AdsManager>().ResetVideoRequest();
        manager.AddSdkComponent<ReportManager>().InitReportManager();
        manager.AddSdkComponent<AppInfoManager>();
        manager.AddSdkComponent<AppUserManager>().OnGameStarting();
        manager.AddSdkComponent<SDKToolManager>();
        if (!manager.IsInstance)
            manager.StartRoutine(manager.InitSDKOpenFunction());
        manager.IsInstance = true;
        DebuggerSystem.I?.OnGameStarting();
    }

    /// <summary>Sets the callback that gets a game's name when the platform starts this game. A later callback replaces an earlier one.</summary>
    public void AdddStartGameAction(Action<string> callback) => startGameCallback = callback;

    /// <summary>Called by the native side when the player has pressed the back key.</summary>
    public void onBackPressedCallback(string data)
    {
        if (Util.DataParse(data).GetText("code") is { Length: > 0 } code)
            BackPressed?.Invoke(code);
        else
            Log.Info("callback data invalid");
    }

    /// <inheritdoc cref="onBackPressedCallback"/>
    public void onBackPressedCallbackIOS(string data) => onBackPressedCallback(data);

    /// <summary>Called when the platform starts a game.</summary>
    public void showEngineGame(string data)
    {
        var name = Util.DataParse(data).GetText("gameName");
        if (GamePath.IsSafeName(name))
            startGameCallback?.Invoke(name);
        else
            CLog.Error($"The platform asked for the game '{name}', which is not started, because this is not a valid name.");
    }

    public void notifyScreenSizeChanged(string data)
    {
        CLog.ReleaseLog("notifyScreenSizeChanged:" + data);
        AdsManager.Instance.NotifyScreenSizeChanged();
    }

    public void applicationWillResignActive() => MsgDispatcher.SendMessage(GlobalEventType.ApplicationWillResignActive);

    /// <summary>Called with whether the law of the player's country requires consent to data processing.</summary>
    public void isRequestLocationInEeaOrUnknownCallback(string data)
    {
        CLog.ReleaseLog("isRequestLocationInEeaOrUnknownCallback:" + data);
        var isAsked = bool.TryParse(Util.DataParse(data).GetText("result"), out var result) && result;
        CLog.SDKLog("收到SDK发送的GDPR消息：" + isAsked);
        SetSDKFunctionState(SDKOpenFunction.GDPRUser, isAsked);
        ReshsdkFunctionBtnState(SDKOpenFunction.GDPRUser);
    }

    internal T AddSdkComponent<T>() where T : SDKFacade<T>, new() => GetComponent<T>() ?? AddComponent<T>();

    protected override void OnFrame()
    {
        if (!IsInstance)
            return;
        backKeyHandler.Update(IsIgnoreBackKey);
        testModeTapDetector.DetectTaps();
    }

    /// <summary>Answers nothing; used when the game runs without its SDK.</summary>
    private sealed class NullSDK : ISDK;
}
