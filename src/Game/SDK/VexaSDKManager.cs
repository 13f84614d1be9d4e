namespace VexaSDK;

/// <summary>The root of the SDK layer: it starts the layer's parts, keeps the platform's switches and hears the native side's messages.</summary>
public sealed class VexaSDKManager : Component
{
    /// <summary>The native side sends its messages to the object of this name.</summary>
    public const string adsObjName = "VexaSDKManager";

    /// <summary>Whether one native class takes all calls in place of one for each area.</summary>
    public static bool useCommonGameActHelper = true;

    private static readonly ISDK Nobody = new SilentSDK();

    private readonly Dictionary<SDKOpenFunction, bool> functionStates = [];
    private Action<string>? startGame;

    public static VexaSDKManager Instance => PersistentComponent<VexaSDKManager>.Living;

    /// <summary>Answers while the game runs as a mini-game.</summary>
    public ISDK? OtherPlatformSdk
    {
        get;
        set
        {
            field = value;
            CLog.FrameworkLog("设置其他渠道SDK：" + value);
        }
    }

    /// <summary>Who answers in place of the native side, if anybody does.</summary>
    internal static ISDK? Deputy => AppSetting.IsIgnoreSDK ? Nobody : Instance.OtherPlatformSdk is { } other && AppSetting.IsXYXNativeMode ? other : null;

    /// <summary>Starts whatever part of the layer is not there yet.</summary>
    public static void InitSDK()
    {
        var manager = Instance;
        manager.AddSdkComponent<AdsManager>();
        manager.AddSdkComponent<ReportManager>();
        manager.AddSdkComponent<AppInfoManager>();
        manager.AddSdkComponent<AppUserManager>().ListenToThisGame();
        manager.AddSdkComponent<SDKToolManager>();
    }

    /// <summary>Called with a game's name when the platform starts it; a later callback takes the place of an earlier one.</summary>
    public void AdddStartGameAction(Action<string> callback) => startGame = callback;

    /// <param name="refresh">Asks the platform anew in place of taking its last answer.</param>
    public bool GetSDKOpenFunctionState(SDKOpenFunction function, bool refresh)
    {
        CLog.SDKLog($"{function}==IsRefresh=={refresh}");
        if (refresh || !functionStates.ContainsKey(function))
            SetSDKFunctionState(function, GetState(function));
        CLog.SDKLog($"{function}==Get=={functionStates[function]}");
        return functionStates[function];
    }

    public void SetSDKFunctionState(SDKOpenFunction function, bool isOpen)
    {
        CLog.SDKLog(function + (functionStates.ContainsKey(function) ? "======" : "Add======") + isOpen);
        functionStates[function] = isOpen;
    }

    /// <summary>A message of the native side: the platform starts a game.</summary>
    public void showEngineGame(string data) => startGame?.Invoke(Util.DataParse(data).Text("gameName"));

    internal T AddSdkComponent<T>() where T : SDKFacade<T>, new() => GetComponent<T>() ?? AddComponent<T>();

    /// <summary>What a click on the function's button does, if anything.</summary>
    internal static Action? ActionOf(SDKOpenFunction function) => function switch
    {
        SDKOpenFunction.ShowPolicy => SDKToolManager.Instance.GotoPrivacyPolicyStatic,
        _ => null,
    };

    private static bool GetState(SDKOpenFunction function) => function switch
    {
        SDKOpenFunction.AdsVideo => AdsManager.Instance.IsCanShowVideo(),
        SDKOpenFunction.DesignMode => AppInfoManager.Instance.GetDesignModeStatic() == 0,
        SDKOpenFunction.ShowPolicy => SDKToolManager.Instance.IsShowPolicy(),
        _ => false,
    };

    /// <summary>Has no answers; the game without its SDK.</summary>
    private sealed class SilentSDK : ISDK;
}
