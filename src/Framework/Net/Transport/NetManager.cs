using CommonGameModule.PbClientMsg;
using CommonGameModule.PbMsgCode;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>A session's line to its server: every request leaves through it, and none before the last one like it is answered or old enough.</summary>
public sealed class NetManager : IDisposable
{
    private readonly Connection.Builder settings;
    private readonly INetSession session;
    private readonly MessageFactory factory;
    private readonly MessageCenter messages;
    private readonly Connection connection;
    private readonly Dictionary<int, long> lastSendTimes = [];

    /// <param name="tables">Who answers what is received; the first that knows an id has it.</param>
    /// <param name="logicProtoType">The ids of the game's own messages.</param>
    /// <param name="newSocket">Begins to connect to an address; a WebSocket unless said otherwise.</param>
    public NetManager(Connection.Builder settings, INetSession session, IReadOnlyList<INetAction> tables,
        IProtocolType? logicProtoType = null, Func<string, INetSocket>? newSocket = null)
    {
        this.settings = settings;
        this.session = session;
        foreach (var table in tables)
            table.InitAction();
        factory = new MessageFactory(ProtocolTables.Common, logicProtoType, () => session.SelectedLobby);
        messages = new MessageCenter(session, tables, ClearProtoCD);
        connectionManager = new ConnectionManager(settings, session);
        connection = new Connection(settings, new ConnectHandler(messages, connectionManager), factory,
            newSocket ?? (static address => new NetSocket(address)));
    }

    public ConnectionManager connectionManager { get; }

    /// <summary>Readies in the background what the first messages need, and those who hear them; made when they come, it would hold up some frames.</summary>
    public static void Prepare() => Task.Run(static () => (ProtocolTables.Common, new MessageText(new CS_SYS_HEARTBEAT()).ToString()));

    public void connect() => connection.Connect();

    /// <param name="realElapsed">Unscaled seconds since the last frame.</param>
    public void update(float realElapsed)
    {
        connection.Update();
        messages.Update();
        connectionManager.update(realElapsed);
    }

    /// <returns>Whether it is on its way.</returns>
    public bool SendMessage(IMessage request, PbGateRoute route)
    {
        var id = factory.GetProtocol(request);
        if (!GlobalData.IsReleaseVersion)
            CLog.LogByColor(MessageText.Color, "发送协议", id, request.Descriptor.Name,
                request is CS_VIDEO_ADS wrapper ? "MsgName:" + wrapper.MsgName : new MessageText(request));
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

    /// <summary>The request with this id may be sent again.</summary>
    public void ClearProtoCD(int id) => lastSendTimes.Remove(id);

    /// <summary>Goes by the usual time, even for an id that has its own.</summary>
    /// <param name="time">By the server's clock; 0 for now.</param>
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

    // The server's clock may still stand at 0, so an id that was never sent needs no time to pass. It may also be put back.
    private bool IsCoolingDown(int id, long now, int cooldown)
        => !settings.noProtoCD.Contains(id) && lastSendTimes.TryGetValue(id, out var last) && Math.Abs(now - last) < cooldown;
}
