/*
 * Passes login, account and age requests to the native side by method name. DesktopBridge has no
 * entry for any of them, so there the commands do nothing and the questions answer false, 0 or
 * null.
 */
namespace VexaSDK;

/// <summary>What the native side does for the user.</summary>
internal static class AppUserAndroid
{
    public static void ShowUpdateDalogStatic() => AndroidClass.GameActHelper.Tell("showUpdateDalogStatic");

    public static bool ShowLogin() => AndroidClass.GameActHelper.Ask<bool>("showLogin");

    public static void LoginComStatic(int inOrOut) => AndroidClass.GameActHelper.Tell("loginComStatic", ("inOrOut", inOrOut));

    /// <summary>
    /// The answer is about the player, so the log gets its length alone.
    /// </summary>
    public static string? ServerLoginGetUserInfoStatic() => AndroidClass.GameActHelper.AskSecret("serverLoginGetUserInfoStatic");

    public static void DoAccountLoginOffStatic() => AndroidClass.GameActHelper.Tell("doAccountLoginOffStatic");

    public static int GetUnderAgeLimitLevelStatic() => AndroidClass.GameActHelper.Ask<int>("getUnderAgeLimitLevelStatic");

    public static void ShowEligibleAgeAlertStatic() => AndroidClass.GameActHelper.Tell("showEligibleAgeAlertStatic");
}
