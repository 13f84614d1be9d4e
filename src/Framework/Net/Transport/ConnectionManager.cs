/*
 * Drives a connection's heartbeat and its retries from a per-frame update. onConnect resets the
 * retry state, and onClose starts a retry at once or sets a countdown that update runs down before
 * it calls Connect again. Both paths pass the same check, which either allows the attempt or
 * reports failure. While the connection is open, update sends heartbeats, and OnRecv turns the
 * answers into ping times for the session. The nullable fields use null for "not running", so
 * arithmetic and comparisons on them then have no effect.
 */
namespace Ferrox.Net;

/// <summary>Keeps a connection alive: sends its heartbeat, and reconnects when the connection is lost.</summary>
public sealed class ConnectionManager(Connection.Builder settings, INetSession session)
{
    private const ushort HeartBeatReplyId = 101;
    private const int MaxPingMilliseconds = 460;
    private const float ReconnectDelaySeconds = 1;
    private const int DefaultHeartBeatSeconds = 10;

    /// <summary>
    /// An interval below 1 counts as not set: 0 gives 10 seconds.
    /// </summary>
    private readonly int heartBeatIntervalSeconds = settings.heartBeatIntervalSecond < 1 ? DefaultHeartBeatSeconds : settings.heartBeatIntervalSecond;
    private Connection? connection;
    private int reconnectCount;
    private float? secondsUntilReconnect;
    private long? connectedAt;
    /// <summary>
    /// Blocks retries while true; only onConnect clears it.
    /// </summary>
    private bool isConnectFailed;
    private float? secondsSinceHeartBeat;
    private long? heartBeatSentAt;
    private bool isPingPending;
    private int pingMilliseconds;

    /// <summary>Returns how many milliseconds the server took to answer the last heartbeat.</summary>
    public int GetPing() => pingMilliseconds;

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
            // Null after onConnect, so a new connection sends its first heartbeat in the next
            // update.
            if (secondsSinceHeartBeat is not { } since || since > heartBeatIntervalSeconds)
                SendHeartBeat(settings.heartBeatAction);
            secondsSinceHeartBeat += realElapsed;
        }

        // Reports a slow answer once, without waiting for it. heartBeatSentAt stays set, so an
        // answer after 700 ms first gives 460 here and then 700 in OnRecv.
        if (isPingPending && Time.RealMilliseconds - heartBeatSentAt >= MaxPingMilliseconds)
        {
            isPingPending = false;
            session.OnPing(MaxPingMilliseconds);
        }
    }

    public void onConnect(Connection connected)
    {
        connection = connected;
        connectedAt = Time.RealMilliseconds;
        reconnectCount = 0;
        secondsUntilReconnect = null;
        isConnectFailed = false;
        secondsSinceHeartBeat = null;
        settings.onConnectSuccess?.Invoke(connected);
        CLog.Log(settings.name, " status = Status.connected, " + Time.LocalNow);
    }

    public void onClose(Connection closed, bool reconnect)
    {
        // Needed even if onConnect never ran, because ReconnectWhenDue relies on a connection
        // being stored.
        connection = closed;
        if (reconnect)
            this.reconnect(closed);
    }

    public void OnRecv(Message message)
    {
        if (message.Protocol != HeartBeatReplyId || heartBeatSentAt is not { } sent)
            return;
        pingMilliseconds = (int)(Time.RealMilliseconds - sent);
        heartBeatSentAt = null;
        isPingPending = false;
        session.OnPing(pingMilliseconds);
    }

    private void reconnect(Connection lost)
    {
        if (!CanReconnectOrReportFailure(lost))
            return;
        // Waits before reconnecting. Otherwise a server that closes each new connection at once would get attempts without a pause.
        if (reconnectCount == 0 && Time.RealMilliseconds - connectedAt < ReconnectDelaySeconds * 1000)
        {
            // A connection lost after 400 ms waits here with the count still 0; ReconnectWhenDue
            // raises it to 1.
            secondsUntilReconnect = ReconnectDelaySeconds;
            return;
        }

        reconnectCount++;
        // The first attempt starts at once, later ones wait a second.
        if (reconnectCount == 1)
            AttemptReconnect(lost);
        else
            secondsUntilReconnect = ReconnectDelaySeconds;
    }

    private void ReconnectWhenDue(float elapsed)
    {
        secondsUntilReconnect -= elapsed;
        // True for null as well, so nothing happens without a countdown.
        if (secondsUntilReconnect is not <= 0)
            return;
        secondsUntilReconnect = null;
        CLog.Log(" DelayReconnect....... ");
        // Checked again, since the state, the predicate or SetConnectFail may have changed during
        // the wait.
        if (!CanReconnectOrReportFailure(connection!))
            return;
        reconnectCount = Math.Max(reconnectCount, 1);
        AttemptReconnect(connection!);
    }

    private bool CanReconnectOrReportFailure(Connection lost)
    {
        // Without a predicate the result is null, which counts as allowed.
        var isAllowed = settings.reconnectPredicate?.Invoke(lost) != false;
        if (isAllowed && !isConnectFailed)
        {
            // Already open: no attempt is needed, and this is not reported as a failure.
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

    private void AttemptReconnect(Connection lost)
    {
        CLog.Log(" reconnect....... ", reconnectCount);
        lost.Connect();
        session.OnReconnecting();
    }

    private void SendHeartBeat(Action<Connection> send)
    {
        // Zero rather than null, so that update can add the elapsed time.
        secondsSinceHeartBeat = 0;
        heartBeatSentAt = Time.RealMilliseconds;
        isPingPending = true;
        send(connection!);
    }
}
