namespace Ferrox;

/// <summary>Initialises the program once, before the first scene.</summary>
public static class APPInfo
{
    public static EReleasePlatform releasePlatform => EReleasePlatform.RPAndroid;

    public static void InitializeApp()
    {
        CLog.Log("InitAppInfo");
        ScriptingDefineSymbols();
        VexaSDKManager.InitSDK();
        FerroxBehaviour.Init();
    }

    /// <summary>Sets the platform, and whether this build uses the encrypted bundles of a release.</summary>
    public static void ScriptingDefineSymbols()
    {
        AppSetting.EPlatformType = releasePlatform;
        AppSetting.IsReleaseAB = GameConst.BundleSeed.Length > 0;
        CLog.Log("IsReleaseAB");
    }
}
