namespace Ferrox.Net;

/// <summary>The ports on which a relay server listens.</summary>
public static class Port
{
    public const int TcpRelayPort = 5443;
    public const int UdpRelayPort = 8585;

    public static int GetRelayPort() => Config.EnableUdp ? UdpRelayPort : TcpRelayPort;
}
