using System.Globalization;
using System.Text.Json;

namespace VexaSDK;

/// <summary>A desktop as the platform: it has no advertisements, no statistics and no other games, and answers nothing, 0 or false to what it does not know.</summary>
public sealed class DesktopBridge : INativeBridge
{
    private const string FirstLaunch = "FirstLaunch";

#if PUBLISHED
    private const bool IsForDevelopers = false;
#else
    private const bool IsForDevelopers = true;
#endif

    private static readonly string? Version = typeof(DesktopBridge).Assembly.GetName().Version?.ToString(3);

    private static readonly Dictionary<string, Func<object?[], object?>> Methods = new()
    {
        ["getPackageName"] = static _ => "pavik",
        ["getVersionName"] = static _ => Version,
        ["getInstallVersion"] = static _ => Version,
        ["getDeviceId"] = static _ => Runtime.Current.Device.Id,
        ["getUmengAppKey"] = static _ => Runtime.Current.Device.Id,
        ["getLocaleLanguageCode"] = static _ => LanguageInfo.CodeOf(Runtime.Current.Device.Language),
        ["getSystemLanguage"] = static _ => LanguageInfo.CodeOf(Runtime.Current.Device.Language),
        ["isDebugVersion"] = static _ => IsForDevelopers,
        ["isSupportLogStatic"] = static _ => IsForDevelopers,
        ["getDaysByFirstLaunch"] = static _ => CountDays(),
        ["gameStartNotify"] = static _ => CountDays(),
        ["getNetworkingStateStatic"] = static _ => Runtime.Current.Device.Reachability == Reachability.None ? 0 : 1,
        ["getGameNetGroup"] = static _ => nameof(DomainGroup.A),
        ["goUnionGameHomeStatic"] = Do(static _ => StartGame()),
        ["showUnionGameStatic"] = Do(static _ => StartGame()),
        ["showToast"] = Do(static arguments => ToastView.Show((string)arguments[0]!)),
        ["preloadEffect"] = Do(static arguments => EffectPlayer.Instance.Preload((string)arguments[0]!)),
        ["playEffect"] = static arguments => EffectPlayer.Instance.Play((string)arguments[0]!, (bool)arguments[1]!, (float)arguments[2]!, (float)arguments[4]!),
        ["stopEffect"] = Do(static arguments => EffectPlayer.Instance.Stop((int)arguments[0]!)),
        ["setEffectsVolume"] = Do(static arguments => EffectPlayer.Instance.SetVolume((float)arguments[0]!)),
        ["end"] = Do(static _ => EffectPlayer.Instance.End()),
    };

    public T? CallStatic<T>(string className, string method, object?[] arguments)
        => Methods.TryGetValue(method, out var call) && call(arguments) is T answer ? answer : default;

    private static Func<object?[], object?> Do(Action<object?[]> action) => arguments =>
    {
        action(arguments);
        return null;
    };

    // Whoever leaves for other games finds only this one.
    private static void StartGame()
    {
        var message = JsonSerializer.Serialize(new Dictionary<string, string> { ["gameName"] = AppSetting.MineGameName });
        Runtime.Current.MainThread.Post(() => VexaSDKManager.Instance.SceneObject.SendNotice(nameof(VexaSDKManager.showEngineGame), message));
    }

    // The day is kept from the first time that anybody asks, which every start of the game does.
    private static int CountDays()
    {
        var today = Time.LocalNow.Date;
        if (DateTime.TryParse(Preferences.GetText(FirstLaunch), CultureInfo.InvariantCulture, out var first))
            return Math.Max(0, (today - first).Days);
        Preferences.Set(FirstLaunch, today.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        Preferences.Save();
        return 0;
    }
}
