namespace Ferrox.Net;

/// <summary>The settings for the connection of a room with several players to its relay server.</summary>
public static class Config
{
    public const int K = 20;

    public static int PingTimeout { get; set; } = 5000;

    public static int ReconnectInterval { get; set; } = 500;

    public static int ReconnectMaxTimes { get; set; } = 15;

    public static int ResendInterval { get; set; } = 1000;

    public static int ResendTimeout { get; set; } = 20000;

    public static int Port { get; set; } = 20401;

    public static bool EnableUdp { get; set; }

    public static bool IsAutoRequestFrame { get; set; }

    public static string Url { get; set; } = "";

    public static void Assign(ConfigPara para)
    {
        ReconnectMaxTimes = para.ReconnectMaxTimes;
        ReconnectInterval = para.ReconnectInterval;
        ResendInterval = para.ResendInterval;
        ResendTimeout = para.ResendTimeout;
        Url = para.Url;
        IsAutoRequestFrame = para.IsAutoRequestFrame;
    }
}
