namespace VexaSDK;

/// <summary>The services that all games of the makers share, by the names that the domain configuration uses.</summary>
public enum XYXSDKBiz
{
    adscfg,
    Event,
    remotecfg,
    pay,
    rn,
    feedback,
    codeman,
    bestword,
    bvcfg,
    datatrack,
    announcement,
    utils,
    utils4,
    adsreport,
}
