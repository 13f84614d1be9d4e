namespace Ferrox.Net;

/// <summary>Passes the events of a connection on to the connection manager and the message handlers.</summary>
public sealed class ConnectHandler(MessageCenter messages, ConnectionManager manager) : IConnectionEvent
{
    public void onConnected(Connection connection)
    {
        manager.onConnect(connection);
        CLog.Log(connection.GetName(), "onConnected");
    }

    public void onRecv(Connection connection, Message message)
    {
        manager.OnRecv(message);
        messages.HandleMessage(message);
    }

    public void onClose(Connection connection, string reason, bool reconnect)
    {
        CLog.Log(connection.GetName(), "onClose reason:", reason, reconnect);
        manager.onClose(connection, reconnect);
    }
}
