namespace Ferrox.Net;

/// <summary>Keeps a connection alive: sends its heartbeat, and reconnects when the connection is lost.</summary>
public sealed class ConnectionManager(Connection.Builder settings, INetSession session)
{
    private const ushort HeartBeatReply = 101;
    private const int LongestPing = 460;
    private const float ReconnectDelay = 1;
    private const int DefaultHeartBeatInterval = 10;

    private readonly int heartBeatInterval = settings.heartBeatIntervalSecond < 1 ? DefaultHeartBeatInterval : settings.heartBeatIntervalSecond;
    private Connection? connection;
    private int reconnectCount;
    private float? untilReconnect;
    private long? connectedAt;
    private bool isConnectFailed;
    private float? sinceHeartBeat;
    private long? heartBeatSent;
    private bool isLateUntold;
    private int ping;

    /// <summary>Returns how many milliseconds the server took to answer the last heartbeat.</summary>
    public int GetPing() => ping;

    /// <summary>Returns the number of attempts to reconnect since the last success.</summary>
    public int GetReconnectCount() => reconnectCount;

    public bool IsConnected() => connection?.GetState() == ConnectionState.Open;

    /// <summary>Stops the attempts to reconnect. They are allowed again after other code has opened the connection.</summary>
    public void SetConnectFail() => isConnectFailed = true;

    public bool IsConnectFailed() => isConnectFailed;

    /// <param name="realElapsed">Unscaled seconds since the last frame.</param>
    public void update(float realElapsed)
    {
        ReconnectWhenDue(realElapsed);
        if (IsConnected() && settings.heartBeatAction is not null)
        {
            if (sinceHeartBeat is not { } since || since > heartBeatInterval)
                SendHeartBeat(settings.heartBeatAction);
            sinceHeartBeat += realElapsed;
        }

        if (isLateUntold && Time.RealMilliseconds - heartBeatSent >= LongestPing)
        {
            isLateUntold = false;
            session.OnPing(LongestPing);
        }
    }

    public void onConnect(Connection connected)
    {
        connection = connected;
        connectedAt = Time.RealMilliseconds;
        reconnectCount = 0;
        untilReconnect = null;
        isConnectFailed = false;
        sinceHeartBeat = null;
        settings.onConnectSuccess?.Invoke(connected);
        CLog.Log(settings.name, " status = Status.connected, " + Time.LocalNow);
    }

    public void onClose(Connection closed, bool reconnect)
    {
        connection = closed;
        if (reconnect)
            this.reconnect(closed);
    }

    public void OnRecv(Message message)
    {
        if (message.Protocol != HeartBeatReply || heartBeatSent is not { } sent)
            return;
        ping = (int)(Time.RealMilliseconds - sent);
        heartBeatSent = null;
        isLateUntold = false;
        session.OnPing(ping);
    }

    private void reconnect(Connection lost)
    {
        if (!MayReconnect(lost))
            return;
        // Waits before reconnecting. Otherwise a server that closes each new connection at once would get attempts without a pause.
        if (reconnectCount == 0 && Time.RealMilliseconds - connectedAt < ReconnectDelay * 1000)
        {
            untilReconnect = ReconnectDelay;
            return;
        }

        reconnectCount++;
        if (reconnectCount == 1)
            Attempt(lost);
        else
            untilReconnect = ReconnectDelay;
    }

    private void ReconnectWhenDue(float elapsed)
    {
        untilReconnect -= elapsed;
        if (untilReconnect is not <= 0)
            return;
        untilReconnect = null;
        CLog.Log(" DelayReconnect....... ");
        if (!MayReconnect(connection!))
            return;
        reconnectCount = Math.Max(reconnectCount, 1);
        Attempt(connection!);
    }

    private bool MayReconnect(Connection lost)
    {
        var isAllowed = settings.reconnectPredicate?.Invoke(lost) != false;
        if (isAllowed && !isConnectFailed)
        {
            if (lost.GetState() == ConnectionState.Open)
                return false;
            if (reconnectCount < settings.reconnectCountMax)
                return true;
            CLog.Log(settings.name, "connect failed");
        }

        isConnectFailed = true;
        settings.onConnectFailed?.Invoke(lost);
        return false;
    }

    private void Attempt(Connection lost)
    {
        CLog.Log(" reconnect....... ", reconnectCount);
        lost.Connect();
        session.OnReconnect();
    }

    private void SendHeartBeat(Action<Connection> send)
    {
        sinceHeartBeat = 0;
        heartBeatSent = Time.RealMilliseconds;
        isLateUntold = true;
        send(connection!);
    }
}
