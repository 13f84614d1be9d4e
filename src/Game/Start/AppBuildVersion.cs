namespace Pavik.Game;

/// <summary>A stamp that identifies the build of the game.</summary>
public static class AppBuildVersion
{
    public const string m_AppBuildTestApkVer = "2501161301";

    /// <summary>Writes the stamp to the log and to <see cref="AppSetting"/>.</summary>
    public static void ShowAppBuildVersion()
    {
        AppSetting.appBuildTestApkVer = m_AppBuildTestApkVer;
        Log.Info("App打包版本：" + m_AppBuildTestApkVer);
    }
}
