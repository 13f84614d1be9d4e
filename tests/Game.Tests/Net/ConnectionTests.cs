/*
 * Drives a Connection over fake sockets and checks what it sends, what it reports and when it
 * closes. A test queues socket events on a TestSocket, and they take effect when the connection is
 * updated. The connection then calls back into this class, which writes each event down as a text
 * to compare. Open has to come before Receive, because it creates the socket that Receive feeds.
 */
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCore;
using CommonGameModule.PbMsgCode;
using Ferrox.Net;
using Google.Protobuf;

namespace Pavik.Game.Tests;

public sealed class ConnectionTests : IDisposable, IConnectionEvent
{
    private readonly GameRun game = new();
    private readonly List<TestSocket> sockets = [];
    private readonly List<string> recordedEvents = [];
    private readonly Connection connection;

    public ConnectionTests() => connection = new Connection(
        new Connection.Builder { name = "direct", host = "wss://gate.example", port = 443, timeoutMilliSeconds = 1000 },
        this, new MessageFactory(new CommonGameModule.ProtocolType(), new Proj_pavik.ProtocolType(), static () => 3),
        address =>
        {
            // Each new socket is kept, so the list also shows how often the connection has
            // dialled, and its last entry is the current one.
            sockets.Add(new TestSocket(address));
            return sockets[^1];
        });

    public void Dispose() => game.Dispose();

    void IConnectionEvent.onClose(Connection closed, string reason, bool reconnect) => recordedEvents.Add($"closed {reason} {reconnect}");

    void IConnectionEvent.onConnected(Connection connected) => recordedEvents.Add("connected");

    /// <summary>
    /// A null body adds nothing after the last space, hence texts such as "65000 0 ".
    /// </summary>
    void IConnectionEvent.onRecv(Connection receiver, Message message) => recordedEvents.Add($"{message.Protocol} {message.Error} {message.Body}");

    [Theory]
    [InlineData(new[] { 1 })]
    [InlineData(new[] { 2 })]
    [InlineData(new[] { 9, 15, 16 })]
    [InlineData(new int[0])]
    public void FramesAreReadHoweverTheyAreSplit(int[] cuts)
    {
        // A cut at 1 splits the two length bytes of the first frame, and a cut at 2 parts them
        // from their packet. Without cuts, all three frames arrive at once.
        Open();
        byte[] all =
        [
            .. CreateFrame(101, new SC_SYS_HEARTBEAT { ServerTime = 5 }),
            .. CreateFrame(1005, null, error: 16),
            .. CreateFrame(101, new SC_SYS_HEARTBEAT()),
        ];
        var start = 0;
        foreach (var end in cuts.Append(all.Length))
        {
            Receive(all[start..end]);
            start = end;
        }

        Assert.Equal(["101 0 { \"serverTime\": \"5\" }", "1005 16 { }", "101 0 { }"], recordedEvents);
    }

    [Fact]
    public void ADamagedPacketDoesNotAffectTheNextPackets()
    {
        Open();
        // The first packet announces 127 bytes for a field and ends there; the field in the second
        // holds a lone 0xFF, which starts a number that never ends. Both frames state their own
        // length correctly, so the reader still finds where the next one begins.
        Receive([0, 2, 0x22, 0x7F, 0, 3, 0x2A, 1, 0xFF, .. CreateFrame(65000, null), .. CreateFrame(101, new SC_SYS_HEARTBEAT())]);
        Assert.Equal(["65000 0 ", "101 0 { }"], recordedEvents);
        Assert.Equal(2, game.Errors.Count);
    }

    [Fact]
    public void AnInvalidLengthClosesTheConnectionAndDropsTheFrame()
    {
        Open();
        // 0x80 0x00 is negative as a signed 16-bit length. Were these bytes kept, they would spoil
        // the frame that arrives after reconnecting.
        Receive([0x80, 0, 1]);
        Assert.Equal(["closed unmarshal size < 0 exception True"], recordedEvents);
        Assert.True(sockets[0].IsClosed);

        Open();
        Receive(CreateFrame(101, new SC_SYS_HEARTBEAT()));
        Assert.Equal(["101 0 { }"], recordedEvents);
    }

    [Theory]
    [InlineData(PbGateRoute.None, "08 64")]
    [InlineData(PbGateRoute.Lobby, "08 64 90 03 EB 07")]
    [InlineData(PbGateRoute.Chat, "08 64 90 03 80 7D")]
    [InlineData(PbGateRoute.Match, "08 64 90 03 80 C0 3E")]
    public void APacketContainsTheRouteToItsService(PbGateRoute route, string packet)
    {
        Open();
        Assert.True(connection.SendMessage(new CS_SYS_HEARTBEAT(), route));
        // 08 64 is command 100. 90 03 is the tag of field 50, and the route follows as a varint:
        // EB 07 is 1003, 80 7D is 16000 and 80 C0 3E is 1024000. Without a route, the field is
        // left out.
        var bytes = Convert.FromHexString(packet.Replace(" ", ""));
        Assert.Equal([0, (byte)bytes.Length, .. bytes], sockets[0].SentMessages.Single());
    }

    [Fact]
    public void MessagesThatCannotBeSentAreRefused()
    {
        connection.Connect();
        connection.SendInt(10000);
        Assert.False(connection.SendMessage(new CS_SYS_HEARTBEAT(), PbGateRoute.None));
        sockets[0].AddEvent(SocketEvent.Opened);
        connection.Update();
        Assert.False(connection.SendMessage(new SC_SYS_HEARTBEAT(), PbGateRoute.None));
        // 32767 is the largest signed 16-bit length, so the text alone fills it and the packet
        // around it goes beyond.
        Assert.False(connection.SendMessage(new CS_LOBBY_LOGIN { Param = new string('a', 32767) }, PbGateRoute.None));
        Assert.Equal(2, game.Errors.Count);
        connection.SendInt(10000);
        // An int goes out bare, without a length before it. That it is the only message shows that
        // the one sent before the opening was dropped.
        Assert.Equal([0, 0, 0x27, 0x10], sockets[0].SentMessages.Single());
    }

    [Fact]
    public void AConnectionAttemptTimesOutAndItsLateEventsAreIgnored()
    {
        connection.Connect();
        // The limit of 1000 ms falls between frame 59 and frame 61, at about sixty frames a
        // second.
        RunFrames(59);
        Assert.Empty(recordedEvents);
        RunFrames(2);
        Assert.Equal(["closed Socket_ConnectionTimeout True"], recordedEvents);

        Open();
        sockets[0].AddEvent(SocketEvent.CreateEnded("late"));
        RunFrames(120);
        // Connecting while already open neither dials a third time nor reports anything.
        connection.Connect();
        Assert.Empty(recordedEvents);
        Assert.Equal(["wss://gate.example:443", "wss://gate.example:443"], sockets.Select(static socket => socket.Address));

        sockets[1].AddEvent(SocketEvent.CreateEnded("gone"));
        RunFrames(1);
        // The connection is closed already, so this must not report a second end.
        connection.Close("again", reconnect: false);
        Assert.Equal(["closed gone True"], recordedEvents);
    }

    [Fact]
    public void SecretsStayOutOfTheLog()
    {
        // The quote is escaped in the logged JSON. A mask that stopped at it would leave "word"
        // behind, which the last check looks for.
        new Message(1000, 0, new CS_LOBBY_RELOGIN { Token = "pass\"word" }, null).GetData<CS_LOBBY_RELOGIN>();
        new Message(1000, 0, new CS_LOBBY_LOGIN { Param = "password", Ext = """{"device":"password"}""" }, null).GetData<CS_LOBBY_LOGIN>();
        Assert.Contains(game.LogLines, static line => line.Contains("\"token\": \"***\""));
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("word"));
    }

    private static byte[] CreateFrame(int id, IMessage? body, int error = 0)
    {
        var packet = new PbPacket { Cmd = id, Error = error, Body = body?.ToByteString() ?? ByteString.Empty }.ToByteArray();
        // The upper length byte is fixed at zero, so a packet may have at most 255 bytes.
        return [0, (byte)packet.Length, .. packet];
    }

    private void Open()
    {
        connection.Connect();
        sockets[^1].AddEvent(SocketEvent.Opened);
        connection.Update();
        Assert.Equal(ConnectionState.Open, connection.GetState());
        // Drops "connected" and whatever came before, so that a test compares only what follows.
        recordedEvents.Clear();
    }

    private void Receive(byte[] data)
    {
        sockets[^1].AddEvent(SocketEvent.CreateReceived(data));
        connection.Update();
    }

    private void RunFrames(int count)
    {
        for (var i = 0; i < count; i++)
        {
            game.RunFrames();
            connection.Update();
        }
    }
}
