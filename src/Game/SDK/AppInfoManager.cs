namespace VexaSDK;

/// <summary>What the platform knows of the app and the device.</summary>
public sealed class AppInfoManager : SDKFacade<AppInfoManager>
{
    public string? GetPackageName() => Route(static sdk => sdk.GetPackageName(), AppInfoAndroid.GetPackageName);

    public string? GetVersionName() => Route(static sdk => sdk.GetVersionName(), AppInfoAndroid.GetVersionName);

    /// <summary>The version that was installed first on this device.</summary>
    public string? GetInstallVersion() => Route(static sdk => sdk.GetInstallVersion(), AppInfoAndroid.GetInstallVersion);

    public int GetLocaleCountryCode() => Route(static sdk => sdk.GetLocaleCountryCode(), AppInfoAndroid.GetLocaleCountryCode);

    /// <summary>May be empty until the platform knows it.</summary>
    public string? GetDeviceId() => Route(static sdk => sdk.GetDeviceId(), AppInfoAndroid.GetDeviceId);

    /// <summary>The store or partner that brought the app here.</summary>
    public string? GetAppChannel() => Route(static sdk => sdk.GetAppChannel(), AppInfoAndroid.GetAppChannel);

    public string? GetOsCountryCode() => Route(static sdk => sdk.GetOsCountryCode(), AppInfoAndroid.GetOsCountryCode);

    /// <summary>The maker's own id of this device.</summary>
    public string? GetVexaId() => Route(static sdk => sdk.GetVexaId(), AppInfoAndroid.GetUmengAppKey);

    /// <summary>0 unless a store reviews the app.</summary>
    public int GetDesignModeStatic() => Route(static sdk => sdk.GetDesignModeStatic(), AppInfoAndroid.GetDesignModeStatic);

    /// <summary>The device's language by the platform's numbers.</summary>
    public int GetLocaleLanguageCode() => Route(static sdk => sdk.GetLocaleLanguageCode(), AppInfoAndroid.GetLocaleLanguageCode);

    /// <summary>1 on a system in simplified Chinese.</summary>
    public int GetSystemLanguage() => Route(static sdk => sdk.GetSystemLanguage(), AppInfoAndroid.GetSystemLanguage);

    /// <summary>Nothing or an empty text when the parameter is not set.</summary>
    public string? GetOnlineConfigParams(string param)
        => Route(sdk => sdk.GetOnlineConfigParams(param), () => AppInfoAndroid.GetOnlineConfigParams(param));

    /// <summary>All online parameters as one JSON object.</summary>
    public string? GetAllOnlineConfigJsonParamsStatic()
        => Route(static sdk => sdk.GetAllOnlineConfigJsonParamsStatic(), AppInfoAndroid.GetAllOnlineConfigJsonParamsStatic);
}
