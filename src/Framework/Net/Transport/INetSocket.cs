namespace Ferrox.Net;

/// <summary>An attempt to connect to a server, and then the connection itself. Its events wait in a queue until TryDequeueEvent takes them.</summary>
public interface INetSocket : IDisposable
{
    /// <summary>Sends these bytes as one message, after all messages that still wait.</summary>
    void Send(byte[] data);

    bool TryDequeueEvent(out SocketEvent happened);
}
