namespace Ferrox.Net;

/// <summary>Hears what happens to a connection.</summary>
public interface IConnectionEvent
{
    /// <param name="reconnect">Whether it should be tried again.</param>
    void onClose(Connection connection, string reason, bool reconnect);

    void onConnected(Connection connection);

    void onRecv(Connection connection, Message message);
}
