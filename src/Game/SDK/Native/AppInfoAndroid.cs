/*
 * Turns each question about the app or the device into one logged static call by method name, for
 * AppInfoManager's Route. The name has to match the receiving side exactly: DesktopBridge looks it
 * up in its table and answers null or 0 when it is missing.
 */
namespace VexaSDK;

/// <summary>What the native side knows of the app and the device.</summary>
internal static class AppInfoAndroid
{
    public static string? GetPackageName() => AndroidClass.GameActHelper.Ask<string>("getPackageName");

    public static string? GetVersionName() => AndroidClass.GameActHelper.Ask<string>("getVersionName");

    public static string? GetInstallVersion() => AndroidClass.GameActHelper.Ask<string>("getInstallVersion");

    public static int GetLocaleCountryCode() => AndroidClass.GameActHelper.Ask<int>("getLocaleCountryCode");

    /// <summary>
    /// AskSecret keeps the id itself out of the log, which gets only its length.
    /// </summary>
    public static string? GetDeviceId() => AndroidClass.GameActHelper.AskSecret("getDeviceId");

    public static string? GetAppChannel() => AndroidClass.GameActHelper.Ask<string>("getAppChannel");

    public static string? GetOsCountryCode() => AndroidClass.GameActHelper.Ask<string>("getOsCountryCode");

    /// <summary>
    /// Serves AppInfoManager.GetVexaId; DesktopBridge answers it with the same device id as
    /// getDeviceId.
    /// </summary>
    public static string? GetUmengAppKey() => AndroidClass.UserAppHelper.AskSecret("getUmengAppKey");

    public static int GetDesignModeStatic() => AndroidClass.GameActHelper.Ask<int>("getDesignModeStatic");

    public static int GetLocaleLanguageCode() => AndroidClass.GameActHelper.Ask<int>("getLocaleLanguageCode");

    public static int GetSystemLanguage() => AndroidClass.GameActHelper.Ask<int>("getSystemLanguage");

    public static string? GetOnlineConfigParams(string param) => AndroidClass.BaseActivityHelper.Ask<string>("getOnlineConfigParams", ("param", param));

    public static string? GetAllOnlineConfigJsonParamsStatic() => AndroidClass.BaseActivityHelper.Ask<string>("getAllOnlineConfigJsonParamsStatic");
}
