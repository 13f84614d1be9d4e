/*
 * Plays the part of the native side with one static table that maps a method's name to a function.
 * CallStatic finds the function and runs it during the call, so simple questions are answered by
 * the return value. Gift codes, videos and returns to the game get their answer later through
 * Send, which calls a method by its name on the components of VexaSDKManager's scene object.
 * Instances hold no state of their own and share the table.
 */
using System.Text.Json;

namespace VexaSDK;

/// <summary>
/// Answers the calls to the platform on a desktop, which has no advertisements, no store and no other games.
/// Calls that it does not know return null, 0 or false.
/// </summary>
public sealed class DesktopBridge : INativeBridge
{
    /// <summary>
    /// A text and not a number, because Answer takes only string values.
    /// </summary>
    private const string VideoWatchedResult = "0";

    public static readonly string AppVersion = typeof(DesktopBridge).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>
    /// The keys must equal the names that callers pass, including case; a misspelt key is not
    /// reported, and its callers just get the default. Arguments are read by position and cast, so
    /// a missing one or one of another type throws. Positions can have gaps: redeemOffCodeStatic
    /// takes the code from index 1, and playEffect leaves out index 3. If a key is listed twice,
    /// the later entry silently wins.
    /// </summary>
    private static readonly Dictionary<string, Func<object?[], object?>> Methods = new()
    {
        ["getPackageName"] = static _ => "pavik",
        ["getVersionName"] = static _ => AppVersion,
        ["getInstallVersion"] = static _ => AppVersion,
        ["getDeviceId"] = static _ => Runtime.Current.Device.Id,
        ["getUmengAppKey"] = static _ => Runtime.Current.Device.Id,
        ["getLocaleLanguageCode"] = static _ => LanguageInfo.GetPlatformLanguageCode(Runtime.Current.Device.Language),
        ["getSystemLanguage"] = static _ => LanguageInfo.GetPlatformLanguageCode(Runtime.Current.Device.Language),
        ["getOsCountryCode"] = static _ => LanguageInfo.GetCountryCode(Runtime.Current.Device.Language),
        ["isInstallVersion"] = static _ => LaunchRecord.Current.FirstVersion == AppVersion,
        ["getStartNum"] = static _ => LaunchRecord.Current.LaunchCount,
        ["getOnlineConfigParams"] = static arguments => OnlineParameters.Get((string)arguments[0]!),
        ["getOnlineConfigParamsByAppVer"] = static arguments => OnlineParameters.Get((string)arguments[0]!),
        ["getAllOnlineConfigJsonParamsStatic"] = static _ => OnlineParameters.ToJson(),
        ["isDebugVersion"] = static _ => IsDeveloperMode,
        ["isSupportLogStatic"] = static _ => IsDeveloperMode,
        ["getDaysByFirstLaunch"] = static _ => LaunchRecord.Current.DaysSinceFirstLaunch,
        ["gameStartNotify"] = static _ => LaunchRecord.Current.DaysSinceFirstLaunch,
        ["getDurationTimeStatic"] = static _ => (int)Time.RealSeconds,
        ["getNetworkingStateStatic"] = static _ => Runtime.Current.Device.Reachability == Reachability.None ? 0 : 1,
        ["getGameNetGroup"] = static _ => nameof(DomainGroup.A),
        ["goUnionGameHomeStatic"] = WithoutResult(ReturnToGame),
        ["showUnionGameStatic"] = WithoutResult(ReturnToGame),
        ["isShowVideoStatic"] = static _ => true,
        ["isVideoReadyStatic"] = static _ => true,
        ["isCustomVideoReadyStatic"] = static _ => true,
        ["showVideoStatic"] = WithoutResult(static arguments => Answer("afterVideo", ("videoFlag", $"{arguments[0]}"), ("result", VideoWatchedResult))),
        ["getRemoveAdsState"] = static _ => 1,
        ["getGameBanHaoType"] = static _ => 1,
        ["onEvent"] = WithoutResult(static arguments => DesktopStatistics.ReportCount(arguments, "count")),
        ["onEventDuration"] = WithoutResult(static arguments => DesktopStatistics.ReportCount(arguments, "milliseconds")),
        ["onEventOnlyOnce"] = WithoutResult(DesktopStatistics.ReportCountOnce),
        ["onNewEvent"] = WithoutResult(DesktopStatistics.Report),
        ["onNewEventOnlyOnce"] = WithoutResult(DesktopStatistics.ReportOnce),
        ["trackVideoStatic"] = WithoutResult(static arguments => DesktopStatistics.ReportCount(["trackVideo", arguments[0]], "type")),
        ["onEventHomeApp"] = WithoutResult(static _ => DesktopStatistics.ReportCount(["homeApp"], "count")),
        ["redeemVerifyCodeStatic"] = WithoutResult(static arguments => DesktopGiftCodes.Verify(
            (string)arguments[0]!, static answer => Send(nameof(SDKToolManager.redeemVerifyCodeCallback), answer))),
        ["redeemOffCodeStatic"] = WithoutResult(static arguments => DesktopGiftCodes.MarkAsUsed(
            (string)arguments[1]!, static answer => Send(nameof(SDKToolManager.redeemOffCodeCallback), answer))),
        ["openUrl"] = WithoutResult(static arguments => Runtime.Current.Device.OpenLink((string)arguments[0]!)),
        ["copyMsgToClipboard"] = WithoutResult(static arguments => Clipboard.Text = (string)arguments[0]!),
        ["getClipboardMsg"] = static _ => Clipboard.Text,
        ["showExitDialog"] = WithoutResult(static _ => ToggleExitQuestion()),
        ["showToast"] = WithoutResult(static arguments => ToastView.Show((string)arguments[0]!)),
        ["preloadEffect"] = WithoutResult(static arguments => SoundEffectPlayer.Instance.Preload((string)arguments[0]!)),
        ["playEffect"] = static arguments => SoundEffectPlayer.Instance.Play(
            (string)arguments[0]!, (bool)arguments[1]!, (float)arguments[2]!, (float)arguments[4]!),
        ["stopEffect"] = WithoutResult(static arguments => SoundEffectPlayer.Instance.Stop((int)arguments[0]!)),
        ["setEffectsVolume"] = WithoutResult(static arguments => SoundEffectPlayer.Instance.SetVolume((float)arguments[0]!)),
        ["end"] = WithoutResult(static _ => SoundEffectPlayer.Instance.StopAll()),
    };

    /// <summary>
    /// Whether the program was started for developers. Has to be set before the game starts.
    /// Players see neither the developers' console nor the game's own log lines.
    /// </summary>
    public static bool IsDeveloperMode { get; set; }

    /// <summary>
    /// The class name is ignored, so methods of the same name in different native classes share one
    /// entry. The result must have the very type asked for, since a boxed number is not converted:
    /// getRemoveAdsState holds the int 1, so T = int gives 1, but T = long gives 0 and T = string
    /// gives null.
    /// </summary>
    public T? CallStatic<T>(string className, string method, object?[] arguments)
        => Methods.TryGetValue(method, out var call) && call(arguments) is T answer ? answer : default;

    // Turns an action into a function that returns null, because the table only has functions.
    private static Func<object?[], object?> WithoutResult(Action<object?[]> action) => arguments =>
    {
        action(arguments);
        // Null matches no type in CallStatic, so the caller gets the default value although the
        // action has run.
        return null;
    };

    // Pressing the back key again closes the question.
    private static void ToggleExitQuestion()
    {
        // The state is read from ConfirmTips and not kept here, so it stays right when the
        // question is closed in another way.
        if (ConfirmTips.IsOpen)
        {
            ConfirmTips.CloseConfirm();
            return;
        }

        // The wording depends on whether this run's data is temporary. AppQuit is handed over as a
        // delegate and is not called here.
        var question = FerroxLang.Get(Runtime.Current.Options.IsDataTemporary ? "FX.LeaveGameUnsaved" : "FX.LeaveGame");
        ConfirmTips.ShowConfirm(question, SDKToolManager.Instance.AppQuit, FerroxLangKey.Leave, FerroxLangKey.PlayOn, null);
    }

    // A desktop has no other games, so a player who leaves for the platform's games comes back to this one.
    private static void ReturnToGame(object?[] arguments) => Answer(nameof(VexaSDKManager.showEngineGame), ("gameName", AppSetting.MineGameName));

    /// <summary>
    /// Packs the pairs into a JSON object whose values are all texts. For showVideoStatic with the
    /// first argument 3, afterVideo receives {"videoFlag":"3","result":"0"}. Names must differ
    /// within one answer, because ToDictionary throws on a repeated key.
    /// </summary>
    private static void Answer(string method, params (string Name, string Value)[] values)
        => Send(method, JsonSerializer.Serialize(values.ToDictionary(static value => value.Name, static value => value.Value)));

    // Sent later on the main thread, because a platform never answers during the game's own call.
    private static void Send(string method, string message)
        => Runtime.Current.MainThread.Post(() => VexaSDKManager.Instance.SceneObject.CallOnComponents(method, message));
}
