namespace VexaSDK;

/// <summary>For whom a build of a mini-game is.</summary>
public enum WXEnvVersion
{
    develop,
    trial,
    release,
}
