namespace VexaSDK;

/// <summary>The kind of a mini-game's build: for developers, for tests or for players.</summary>
public enum WXEnvVersion
{
    develop,
    trial,
    release,
}
