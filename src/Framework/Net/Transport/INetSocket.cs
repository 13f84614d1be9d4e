namespace Ferrox.Net;

/// <summary>One attempt to reach a server, and the connection that comes of it. What happens to it waits until it is taken.</summary>
public interface INetSocket : IDisposable
{
    /// <summary>Sends these bytes as one message, after those that still wait.</summary>
    void Send(byte[] data);

    bool TryTake(out SocketEvent happened);
}
