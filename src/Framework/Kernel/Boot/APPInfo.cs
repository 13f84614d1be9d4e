namespace Ferrox;

/// <summary>What happens once, before the first scene.</summary>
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

    /// <summary>What kind of build this is.</summary>
    public static void ScriptingDefineSymbols()
    {
        AppSetting.EPlatformType = releasePlatform;
        AppSetting.IsReleaseAB = GameConst.BundleSeed.Length > 0;
        CLog.Log("IsReleaseAB");
    }
}
