namespace VexaSDK;

/// <summary>What the host says of the mini-game that runs.</summary>
public sealed record WXAccountInfo(WXAccountInfo.MiniProgram miniProgram, WXAccountInfo.Plugin? plugin)
{
    public sealed record MiniProgram(string appId, WXEnvVersion envVersion, string version);

    public sealed record Plugin(string appId, string version);
}
