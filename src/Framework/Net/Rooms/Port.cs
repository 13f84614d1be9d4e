namespace Ferrox.Net;

/// <summary>Where a relay listens.</summary>
public static class Port
{
    public const int TcpRelayPort = 5443;
    public const int UdpRelayPort = 8585;

    public static int GetRelayPort() => Config.EnableUdp ? UdpRelayPort : TcpRelayPort;
}
