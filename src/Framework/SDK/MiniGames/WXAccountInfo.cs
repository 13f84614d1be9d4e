namespace VexaSDK;

/// <summary>Facts from the host app about the running mini-game.</summary>
public sealed record WXAccountInfo(WXAccountInfo.MiniProgram miniProgram, WXAccountInfo.Plugin? plugin)
{
    public sealed record MiniProgram(string appId, WXEnvVersion envVersion, string version);

    public sealed record Plugin(string appId, string version);
}
