namespace Ferrox.Net;

/// <summary>An event of a socket.</summary>
/// <param name="Data">The received bytes.</param>
/// <param name="Reason">Why the connection has ended.</param>
public readonly record struct SocketEvent(SocketEventKind Kind, byte[] Data, string Reason)
{
    public static SocketEvent Opened => new(SocketEventKind.Opened, [], "");

    public static SocketEvent CreateReceived(byte[] data) => new(SocketEventKind.Received, data, "");

    public static SocketEvent CreateEnded(string reason) => new(SocketEventKind.Ended, [], reason);
}
