namespace VexaSDK;

/// <summary>The platform's tools.</summary>
public sealed partial class SDKToolManager : SDKFacade<SDKToolManager>
{
    /// <summary>A build for developers; the game without its SDK counts as one too.</summary>
    public bool IsDebugVer { get; private set; }

    /// <summary>Whether this engine draws the platform's home page of games.</summary>
    public bool IsGameHomeEngine => Route(static sdk => sdk.GetGameHomePageEngineStatic(), SDKToolAndroid.GetGameHomePageEngineStatic) == 1;

    public bool IsSupportLogStatic() => Route(static sdk => sdk.IsSupportLogStatic(), SDKToolAndroid.IsSupportLogStatic);

    /// <summary>Shows a short text over everything for a moment.</summary>
    public void ShowToast(string msg) => Route(sdk => sdk.ShowToast(msg), () => SDKToolAndroid.ShowToast(msg));

    /// <summary>Shakes the device, unless the player has forbidden it.</summary>
    public static void VibrateStatic_Override(long milliseconds, int shakeLevel)
    {
        if (GlobalData.Vibration == 1)
            Route(sdk => sdk.VibrateStatic(milliseconds, shakeLevel), () => SDKToolAndroid.VibrateStatic(milliseconds, shakeLevel));
    }

    public int GetDaysByFirstLaunch() => Route(static sdk => sdk.GetDaysByFirstLaunch(), SDKToolAndroid.GetDaysByFirstLaunch);

    /// <summary>1 while the device is connected.</summary>
    public int GetNetworkingStateStatic() => Route(static sdk => sdk.GetNetworkingStateStatic(), SDKToolAndroid.GetNetworkingStateStatic);

    /// <summary>The kind of network, such as a carrier's or that of a house.</summary>
    public string? GetNetworkTypeStatic() => Route(static sdk => sdk.GetNetworkTypeStatic(), SDKToolAndroid.GetNetworkTypeStatic);

    /// <summary>Whether the platform can show the privacy policy.</summary>
    public bool IsShowPolicy() => Route(static sdk => sdk.IsShowPolicy(), SDKToolAndroid.IsShowPolicy);

    public void GotoPrivacyPolicyStatic() => Route(static sdk => sdk.GotoPrivacyPolicyStatic(), SDKToolAndroid.GotoPrivacyPolicyStatic);

    /// <summary>2 when the platform has a page of its own for what the law asks games to show.</summary>
    public int GetAppInfoPageVersion() => Route(static sdk => sdk.GetAppInfoPageVersion(), SDKToolAndroid.GetAppInfoPageVersion);

    /// <summary>The letter of the server group that this build was made for.</summary>
    public string? GetGameNetGroup() => Route(static sdk => sdk.GetGameNetGroup(), SDKToolAndroid.GetGameNetGroup);

    /// <summary>Ends the program; the game saves first.</summary>
    public void AppQuit() => Runtime.Current.Quit();

    /// <summary>Opens the page on which the app is offered.</summary>
    public void GotoAppStore(string packageName) => Route(sdk => sdk.GotoAppStore(packageName), () => SDKToolAndroid.GotoAppStore(packageName));

    /// <summary>Tells the platform that the game has started.</summary>
    public void EngineGameStart_Override() => Route(static sdk => sdk.GameStartNotify(), SDKToolAndroid.GameStartNotify);

    /// <summary>Hands over to a game of another engine.</summary>
    public void ShowUnionGameStatic(int gameType, string gameName)
        => Route(sdk => sdk.ShowUnionGameStatic(gameType, gameName), () => SDKToolAndroid.ShowUnionGameStatic(gameType, gameName));

    /// <summary>Goes to the platform's home page of games.</summary>
    public void GoUnionGameHomeStatic() => Route(static sdk => sdk.GoUnionGameHomeStatic(), SDKToolAndroid.GoUnionGameHomeStatic);

    /// <summary>Readies short sounds, so that they play without delay.</summary>
    /// <param name="path">The paths of all, each followed by a comma.</param>
    public void PreloadEffect(string path) => Route(sdk => sdk.PreloadEffect(path), () => SDKToolAndroid.PreloadEffect(path));

    /// <returns>The sound's id; 0 when nothing plays.</returns>
    public int PlayEffect(string path, bool isLoop, float pitch, float pan, float gain)
        => Route(sdk => sdk.PlayEffect(path, isLoop, pitch, pan, gain), () => SDKToolAndroid.PlayEffect(path, isLoop, pitch, pan, gain));

    public void StopEffect(int soundId) => Route(sdk => sdk.StopEffect(soundId), () => SDKToolAndroid.StopEffect(soundId));

    /// <summary>Makes all short sounds that play as loud.</summary>
    public void SetEffectsVolume(float volume) => Route(sdk => sdk.SetEffectsVolume(volume), () => SDKToolAndroid.SetEffectsVolume(volume));

    /// <summary>Ends all short sounds and frees them.</summary>
    public void End() => Route(static sdk => sdk.End(), SDKToolAndroid.End);

    protected override void OnCreated()
    {
        base.OnCreated();
        IsDebugVer = AppSetting.IsIgnoreSDK || Route(static sdk => sdk.IsDebugVersion(), SDKToolAndroid.IsDebugVersion);
    }
}
