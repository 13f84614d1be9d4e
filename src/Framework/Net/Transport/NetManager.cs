using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>Sends a session's requests. A request is refused if the last one of its kind is unanswered and was sent only a moment ago.</summary>
public sealed class NetManager : IDisposable
{
    private readonly Connection.Builder settings;
    private readonly INetSession session;
    private readonly MessageFactory messageFactory;
    private readonly MessageCenter messages;
    private readonly Connection connection;
    private readonly Dictionary<int, long> lastSendTimes = [];

    /// <param name="tables">The handlers of received messages; the first table that knows an id handles the message.</param>
    /// <param name="logicProtoType">The ids of the game's own messages.</param>
    /// <param name="newSocket">Creates a socket, which starts to connect to this address; by default a WebSocket.</param>
    public NetManager(Connection.Builder settings, INetSession session, IReadOnlyList<INetAction> tables,
        IProtocolType? logicProtoType = null, Func<string, INetSocket>? newSocket = null)
    {
        this.settings = settings;
        this.session = session;
        foreach (var table in tables)
            table.InitAction();
        messageFactory = new MessageFactory(ProtocolTables.CommonTable, logicProtoType, () => session.SelectedLobbyNumber);
        messages = new MessageCenter(session, tables, ClearProtoCD);
        connectionManager = new ConnectionManager(settings, session);
        connection = new Connection(settings, new ConnectHandler(messages, connectionManager), messageFactory,
            newSocket ?? (static address => new NetSocket(address)));
    }

    public ConnectionManager connectionManager { get; }

    /// <summary>Creates in the background what the first messages and their listeners need; otherwise the first message would hold up some frames.</summary>
    public static void WarmUp() => Task.Run(static () => (ProtocolTables.CommonTable, new RedactedMessageText(new CS_SYS_HEARTBEAT()).ToString()));

    public void connect() => connection.Connect();

    /// <param name="realElapsed">Unscaled seconds since the last frame.</param>
    public void update(float realElapsed)
    {
        connection.Update();
        messages.Update();
        connectionManager.update(realElapsed);
    }

    /// <returns>Whether the request was sent.</returns>
    public bool SendMessage(IMessage request, PbGateRoute route)
    {
        var id = messageFactory.GetProtocolId(request);
        if (!GlobalData.IsReleaseVersion)
            CLog.LogByColor(RedactedMessageText.LogColor, "发送协议", id, request.Descriptor.Name,
                request is CS_VIDEO_ADS wrapper ? "MsgName:" + wrapper.MsgName : new RedactedMessageText(request));
        var now = session.ServerTime;
        if (IsCoolingDown(id, now, settings.ProtoCD.GetValueOrDefault(id, settings.DefaultProtoCD)))
        {
            session.OnOperateOften();
            return false;
        }

        if (!connection.SendMessage(request, route))
            return false;
        lastSendTimes[id] = now;
        return true;
    }

    /// <summary>Ends the cooldown of this request, so that it may be sent again.</summary>
    public void ClearProtoCD(int id) => lastSendTimes.Remove(id);

    /// <summary>Whether a request is in its cooldown. This always uses the default cooldown, even if the id has its own.</summary>
    /// <param name="time">The time on the server's clock; 0 means now.</param>
    public bool IsProtoInCD(int id, long time = 0) => IsCoolingDown(id, time == 0 ? session.ServerTime : time, settings.DefaultProtoCD);

    public bool IsConnected() => connection.GetState() == ConnectionState.Open;

    public int GetReconnectCount() => connectionManager.GetReconnectCount();

    public void SendInt(int value) => connection.SendInt(value);

    public void Close(string reason, bool reconnect) => connection.Close(reason, reconnect);

    public void Dispose()
    {
        connection.Close("dispose", reconnect: false);
        lastSendTimes.Clear();
    }

    // An id that was never sent has no cooldown, even while the server's clock still stands at 0. Math.Abs is needed, because the clock may also be set back.
    private bool IsCoolingDown(int id, long now, int cooldown)
        => !settings.noProtoCD.Contains(id) && lastSendTimes.TryGetValue(id, out var last) && Math.Abs(now - last) < cooldown;
}
