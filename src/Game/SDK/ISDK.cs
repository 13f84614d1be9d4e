/*
 * Gives each platform call a neutral default, so that a subclass overrides only what its platform
 * offers. Facades such as AdsManager and AppInfoManager hand Route two ways to the same answer, a
 * member of this class and a static method of the native side, so a signature changed here has to
 * be changed there too. Callers get the defaults as ordinary answers, with nothing to tell an
 * unsupported call from a real 0, false or null.
 */
namespace VexaSDK;

/// <summary>The SDK of another platform than the native one; what it leaves out does nothing and answers nothing, 0 or false.</summary>
public abstract class ISDK
{
    public virtual string? GetPackageName() => null;

    public virtual string? GetVersionName() => null;

    public virtual string? GetInstallVersion() => null;

    public virtual int GetLocaleCountryCode() => 0;

    public virtual string? GetDeviceId() => null;

    public virtual string? GetAppChannel() => null;

    public virtual string? GetOsCountryCode() => null;

    /// <summary>
    /// The native counterpart bears another name, AppInfoAndroid.GetUmengAppKey.
    /// </summary>
    public virtual string? GetVexaId() => null;

    public virtual int GetDesignModeStatic() => 0;

    public virtual int GetLocaleLanguageCode() => 0;

    /// <summary>
    /// 0 reads as a system that is not in simplified Chinese, for which the answer is 1.
    /// </summary>
    public virtual int GetSystemLanguage() => 0;

    public virtual string? GetOnlineConfigParams(string param) => null;

    public virtual string? GetAllOnlineConfigJsonParamsStatic() => null;

    public virtual void HideBannerStatic() { }

    /// <summary>
    /// Even with false here, AdsManager.IsCanShowVideo answers true in a version package, because
    /// it does not ask then.
    /// </summary>
    public virtual bool IsShowVideoStatic() => false;

    public virtual void OnNewEvent(string eventId, string jsonProperties) { }

    public virtual void OnNewEventOnlyOnce(string eventId, string jsonProperties) { }

    public virtual void ShowUpdateDalogStatic() { }

    public virtual bool ShowLogin() => false;

    public virtual void LoginComStatic(int inOrOut) { }

    public virtual string? ServerLoginGetUserInfoStatic() => null;

    public virtual void DoAccountLoginOffStatic() { }

    public virtual int GetUnderAgeLimitLevelStatic() => 0;

    public virtual void ShowEligibleAgeAlertStatic() { }

    public virtual bool IsDebugVersion() => false;

    public virtual bool IsSupportLogStatic() => false;

    public virtual void ShowToast(string msg) { }

    public virtual void VibrateStatic(long milliseconds, int shakeLevel) { }

    public virtual int GetDaysByFirstLaunch() => 0;

    /// <summary>
    /// 0 is also what DesktopBridge answers without a network, so an SDK that leaves this out looks
    /// offline by that scale.
    /// </summary>
    public virtual int GetNetworkingStateStatic() => 0;

    public virtual string? GetNetworkTypeStatic() => null;

    public virtual bool IsShowPolicy() => false;

    public virtual void GotoPrivacyPolicyStatic() { }

    public virtual int GetAppInfoPageVersion() => 0;

    public virtual string? GetGameNetGroup() => null;

    public virtual string? GetGameCDNDomainStatic(string key) => null;

    public virtual string? GetGoogleAssetPath(string moduleName) => null;

    public virtual int GetGameHomePageEngineStatic() => 0;

    public virtual void GotoAppStore(string packageName) { }

    public virtual void GameStartNotify() { }

    public virtual void ShowUnionGameStatic(int gameType, string gameName) { }

    public virtual void GoUnionGameHomeStatic() { }

    public virtual void PreloadEffect(string path) { }

    public virtual int PlayEffect(string path, bool isLoop, float pitch, float pan, float gain) => 0;

    public virtual void StopEffect(int soundId) { }

    public virtual void SetEffectsVolume(float volume) { }

    public virtual void End() { }

    public virtual void WebGlSetStringSync(string key, string value) { }

    /// <summary>
    /// The caller's own default comes back, as if the key had never been stored; a null default
    /// gives null.
    /// </summary>
    public virtual string? WebGlGetStringSync(string key, string? defaultValue) => defaultValue;
}
