namespace Ferrox.Net;

/// <summary>The part of <see cref="Config"/> that a game can set.</summary>
public sealed class ConfigPara
{
    public string Url { get; init; } = "";
    public int ReconnectMaxTimes { get; init; }
    public int ReconnectInterval { get; init; }
    public int ResendInterval { get; init; }
    public int ResendTimeout { get; init; }
    public bool IsAutoRequestFrame { get; init; }
    public string CacertNativeUrl { get; init; } = "";
}
