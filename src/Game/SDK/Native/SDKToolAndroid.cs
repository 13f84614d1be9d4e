/*
 * Forwards each tool call to the native side by method name, with its arguments as pairs of name
 * and value. The names serve only the log; the bridge receives the bare values by position, so
 * their order has to match the receiving side. Values arrive boxed and DesktopBridge casts those
 * it uses to exact types, so a changed parameter type can fail at run time there.
 */
namespace VexaSDK;

/// <summary>The native side's tools.</summary>
internal static class SDKToolAndroid
{
    public static bool IsDebugVersion() => AndroidClass.GameActHelper.Ask<bool>("isDebugVersion");

    public static bool IsSupportLogStatic() => AndroidClass.GameActHelper.Ask<bool>("isSupportLogStatic");

    public static void ShowToast(string msg) => AndroidClass.GameActHelper.Tell("showToast", ("msg", msg));

    public static void VibrateStatic(long milliseconds, int shakeLevel)
        => AndroidClass.GameActHelper.Tell("vibrateStatic", ("milliseconds", milliseconds), ("shakeLevel", shakeLevel));

    /// <summary>
    /// DesktopBridge counts whole days from a stored first day: stored on 2 March and asked on 5
    /// March, it gives 3. The first call stores today and gives 0, and a clock set back before that
    /// day gives 0 as well.
    /// </summary>
    public static int GetDaysByFirstLaunch() => AndroidClass.GameActHelper.Ask<int>("getDaysByFirstLaunch");

    /// <summary>
    /// On a desktop 0 means no network and 1 any other state.
    /// </summary>
    public static int GetNetworkingStateStatic() => AndroidClass.GameActHelper.Ask<int>("getNetworkingStateStatic");

    public static string? GetNetworkTypeStatic() => AndroidClass.GameActHelper.Ask<string>("getNetworkTypeStatic");

    public static bool IsShowPolicy() => AndroidClass.GameActHelper.Ask<bool>("isShowPolicy");

    public static void GotoPrivacyPolicyStatic() => AndroidClass.GameActHelper.Tell("gotoPrivacyPolicyStatic");

    public static int GetAppInfoPageVersion() => AndroidClass.GameActHelper.Ask<int>("getAppInfoPageVersion");

    public static string? GetGameNetGroup() => AndroidClass.GameActHelper.Ask<string>("getGameNetGroup");

    public static string? GetGameCDNDomainStatic(string key) => AndroidClass.GameActHelper.Ask<string>("getGameCDNDomainStatic", ("key", key));

    public static string? GetGoogleAssetPath(string moduleName)
        => AndroidClass.GameActHelper.Ask<string>("getGoogleAssetPath", ("moduleName", moduleName));

    public static int GetGameHomePageEngineStatic() => AndroidClass.GameActHelper.Ask<int>("getGameHomePageEngineStatic");

    public static void GotoAppStore(string packageName) => AndroidClass.GameActHelper.Tell("gotoAppStore", ("packageName", packageName));

    /// <summary>
    /// On a desktop this stores the first day for getDaysByFirstLaunch, unless one is stored
    /// already.
    /// </summary>
    public static void GameStartNotify() => AndroidClass.GameActHelper.Tell("gameStartNotify");

    /// <summary>
    /// DesktopBridge ignores both values and posts showEngineGame with this game's own name to the
    /// main thread.
    /// </summary>
    public static void ShowUnionGameStatic(int gameType, string gameName)
        => AndroidClass.GameActHelper.Tell("showUnionGameStatic", ("gameType", gameType), ("gameName", gameName));

    public static void GoUnionGameHomeStatic() => AndroidClass.GameActHelper.Tell("goUnionGameHomeStatic");

    public static void PreloadEffect(string path) => AndroidClass.GameActHelper.Tell("preloadEffect", ("path", path));

    /// <summary>
    /// DesktopBridge reads positions 0, 1, 2 and 4, so pan has no effect there.
    /// </summary>
    public static int PlayEffect(string path, bool isLoop, float pitch, float pan, float gain)
        => AndroidClass.GameActHelper.AskSilently<int>("playEffect", ("path", path), ("isLoop", isLoop), ("pitch", pitch), ("pan", pan), ("gain", gain));

    public static void StopEffect(int soundId) => AndroidClass.GameActHelper.TellSilently("stopEffect", ("soundId", soundId));

    public static void SetEffectsVolume(float volume) => AndroidClass.GameActHelper.Tell("setEffectsVolume", ("volume", volume));

    public static void End() => AndroidClass.GameActHelper.Tell("end");
}
