namespace Pavik.Game;

/// <summary>The stamp that tells one build of the game from another.</summary>
public static class AppBuildVersion
{
    public const string m_AppBuildTestApkVer = "2501161301";

    /// <summary>Tells it to the log, and to whoever asks the settings.</summary>
    public static void ShowAppBuildVersion()
    {
        AppSetting.appBuildTestApkVer = m_AppBuildTestApkVer;
        Log.Info("App打包版本：" + m_AppBuildTestApkVer);
    }
}
