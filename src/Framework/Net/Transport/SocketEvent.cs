namespace Ferrox.Net;

/// <summary>What happened to a socket.</summary>
/// <param name="Data">What was received.</param>
/// <param name="Reason">Why it ended.</param>
public readonly record struct SocketEvent(SocketEventKind Kind, byte[] Data, string Reason)
{
    public static SocketEvent Opened => new(SocketEventKind.Opened, [], "");

    public static SocketEvent Received(byte[] data) => new(SocketEventKind.Received, data, "");

    public static SocketEvent Ended(string reason) => new(SocketEventKind.Ended, [], reason);
}
