/*
 * Frames match requests by hand on a ClientWebSocket and turns the packets that come back into
 * messages. Begin logs in at the service, passes the token and player number to Connect, and
 * checks the match login; Connect alone leaves that login to the test. After Send, Receive takes
 * the next message from the socket, whatever it is, so a test has to read pending notices before
 * it asks again.
 */
using System.Buffers.Binary;
using System.Net.WebSockets;
using CommonGameModule.PbCore;
using Ferrox.Net;
using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Tests;

/// <summary>What a game says to the match service, without a game.</summary>
internal sealed class MatchGame : IDisposable
{
    private readonly ClientWebSocket socket;
    /// <summary>
    /// Receive reuses this buffer, so one call must end before the next begins. Its size is the
    /// largest length that the signed 16-bit prefix can state.
    /// </summary>
    private readonly byte[] received = new byte[short.MaxValue];

    private MatchGame(ClientWebSocket socket, string token, long player) => (this.socket, Token, Player) = (socket, token, player);

    public string Token { get; }

    public long Player { get; }

    /// <summary>A player who has logged in to the service.</summary>
    public static async Task<MatchGame> Begin(TestService service, string name)
    {
        var login = await service.Login(name);
        var game = await Connect(service, login.GetProperty("token").GetString()!, login.GetProperty("uid").GetInt64());
        Assert.Equal(new SC_MATCH_PLAYER_LOGIN(), await game.LogIn());
        return game;
    }

    public static async Task<MatchGame> Connect(TestService service, string token, long player)
    {
        var socket = await service.Connect();
        // Four bytes go ahead of the first packet, in a message of their own.
        await socket.SendAsync(new byte[4], WebSocketMessageType.Binary, true, TestContext.Current.CancellationToken);
        return new MatchGame(socket, token, player);
    }

    public Task<IMessage> LogIn() => Ask(new CS_MATCH_PLAYER_LOGIN { Token = Token, Uid = Player });

    /// <returns>The answer; where it is an error, that as the text "MatchRequestErr".</returns>
    public async Task<IMessage> Ask(IMessage request)
    {
        await Send(request);
        return await Hear();
    }

    public async Task<Errcode> Refusal(IMessage request)
    {
        await Send(request);
        return (Errcode)(await Receive()).Error;
    }

    /// <returns>The next message, which is no error.</returns>
    public async Task<IMessage> Hear()
    {
        var packet = await Receive();
        Assert.Equal(0, packet.Error);
        var message = ProtocolTables.Match.CreateMsgByProtocol((ushort)packet.Cmd)!;
        message.MergeFrom(packet.Body);
        return message;
    }

    public void Dispose() => socket.Dispose();

    private Task Send(IMessage request)
    {
        var packet = new PbPacket { Cmd = ProtocolTables.Match.GetProtocolByType(request.GetType()), Body = request.ToByteString() }.ToByteArray();
        // The length prefix counts the packet without itself: a packet of 3 bytes makes a frame of
        // 5, beginning with 00 03.
        var frame = new byte[2 + packet.Length];
        BinaryPrimitives.WriteInt16BigEndian(frame, (short)packet.Length);
        packet.CopyTo(frame, 2);
        return socket.SendAsync(frame, WebSocketMessageType.Binary, true, TestContext.Current.CancellationToken);
    }

    private async Task<PbPacket> Receive()
    {
        var message = await socket.ReceiveAsync(received, TestContext.Current.CancellationToken).WaitAsync(TimeSpan.FromSeconds(10));
        // Skips the two length bytes; the packet has to arrive whole in one read.
        return PbPacket.Parser.ParseFrom(received, 2, message.Count - 2);
    }
}
