using System.Buffers.Binary;
using CommonGameModule.PbMsgCode;
using Google.Protobuf;

namespace Ferrox.Net;

/// <summary>The connection to one server. It can be opened and closed, and converts messages to bytes and back.</summary>
/// <param name="newSocket">Creates a socket, which starts to connect to this address.</param>
public sealed partial class Connection(Connection.Builder settings, IConnectionEvent handler, MessageFactory factory, Func<string, INetSocket> newSocket)
{
    private const int MaxPacketBytes = short.MaxValue;

    private readonly PacketReader packetReader = new(settings.host + " tcp 接收缓冲区");
    private ConnectionState state = ConnectionState.Closed;
    private INetSocket? socket;
    private long connectDeadline;

    public ConnectionState GetState() => state;

    public string GetName() => settings.name;

    public override string ToString() => $"{settings.host}:{settings.port}";

    /// <summary>Opens the connection. If an attempt is already running, only its time-out starts again.</summary>
    public void Connect()
    {
        if (state == ConnectionState.Open)
            return;
        CLog.Log(settings.name, " socket.BeginConnect ip:", settings.host, " port:", settings.port);
        connectDeadline = Time.RealMilliseconds + settings.timeoutMilliSeconds;
        if (state == ConnectionState.Connecting)
            return;
        CLog.Log(settings.name, " socket is close, new socket,");
        state = ConnectionState.Connecting;
        socket = newSocket(ToString());
    }

    /// <summary>Handles the events of the socket since the last frame.</summary>
    public void Update()
    {
        // A handler may close this socket; the remaining events of the socket are then ignored.
        for (var current = socket; current is not null && current == socket && current.TryDequeueEvent(out var happened);)
            HandleSocketEvent(happened);
        if (state == ConnectionState.Connecting && Time.RealMilliseconds >= connectDeadline)
            Close("Socket_ConnectionTimeout", reconnect: true);
    }

    /// <returns>Whether the request was sent; requests do not wait for the connection to open.</returns>
    public bool SendMessage(IMessage request, PbGateRoute route)
    {
        if (state != ConnectionState.Open)
            return false;
        var id = factory.GetProtocolId(request);
        if (id == 0)
        {
            CLog.Error("SendMessage Failed !, protocol cmd not found, ", request.GetType().FullName);
            return false;
        }

        var packet = factory.Encode(request, id, route);
        if (packet.Length > MaxPacketBytes)
        {
            CLog.Error($"The game does not send {request.Descriptor.Name}, because it has {packet.Length} bytes, and the limit is {MaxPacketBytes}.");
            return false;
        }

        var frame = new byte[sizeof(short) + packet.Length];
        BinaryPrimitives.WriteInt16BigEndian(frame, (short)packet.Length);
        packet.CopyTo(frame, sizeof(short));
        socket!.Send(frame);
        return true;
    }

    /// <summary>Sends a single number, which tells the server to which of its services this connection belongs.</summary>
    public void SendInt(int value)
    {
        if (state != ConnectionState.Open)
            return;
        var word = new byte[sizeof(int)];
        BinaryPrimitives.WriteInt32BigEndian(word, value);
        socket!.Send(word);
    }

    public void Close(string reason, bool reconnect)
    {
        if (state == ConnectionState.Closed)
            return;
        state = ConnectionState.Closed;
        socket?.Dispose();
        socket = null;
        packetReader.Clear();
        handler.onClose(this, reason, reconnect);
    }

    private void HandleSocketEvent(SocketEvent happened)
    {
        switch (happened.Kind)
        {
            case SocketEventKind.Opened:
                state = ConnectionState.Open;
                handler.onConnected(this);
                break;
            case SocketEventKind.Received:
                ProcessReceivedData(happened.Data);
                break;
            case SocketEventKind.Ended:
                Close(happened.Reason, reconnect: true);
                break;
        }
    }

    private void ProcessReceivedData(byte[] data)
    {
        packetReader.Add(data);
        try
        {
            while (packetReader.TryReadPacket(out var packet))
                Decode(packet);
        }
        catch (InvalidDataException failure)
        {
            CLog.Error("OnReceive 出错！", failure.Message);
            Close(failure.Message, reconnect: true);
        }
    }

    // A damaged packet is only skipped, because the next one can still be read.
    private void Decode(byte[] packet)
    {
        Message message;
        try
        {
            message = factory.Decode(packet, this);
        }
        catch (InvalidProtocolBufferException failure)
        {
            CLog.Error("OnReceive 出错！", failure.Message);
            return;
        }

        handler.onRecv(this, message);
    }
}
