namespace Ferrox.Net;

/// <summary>Receives the events of a connection.</summary>
public interface IConnectionEvent
{
    /// <param name="reconnect">Whether to try to connect again.</param>
    void onClose(Connection connection, string reason, bool reconnect);

    void onConnected(Connection connection);

    void onRecv(Connection connection, Message message);
}
