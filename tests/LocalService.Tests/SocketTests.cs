/*
 * Checks the packets on the service's socket: how they are cut out of the byte stream, which reply
 * or error answers a request, and which player's connection gets a notice. The first test sends
 * raw hexadecimal through Send and Receive, because TestSocket always sends whole packets; the
 * others use TestSocket, whose Ask takes the next packet as the answer. Requests for mail need an
 * account login on the same connection first.
 */
using System.Net.WebSockets;
using System.Text.Json;
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCommonDef;
using CommonGameModule.PbCore;
using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Tests;

public sealed class SocketTests
{
    // The bytes of a connection, in hexadecimal: the number at its beginning, and packets after their length.
    private const string GateRouteIdHex = "00002710";
    private const string HeartbeatHex = "00020864";
    /// <summary>
    /// The clock stands still in the test that uses this, so the reply has the same bytes at each
    /// heartbeat.
    /// </summary>
    private const string HeartbeatReplyHex = "000B0865220708FBD095FFBC31";

    [Fact]
    public async Task MessagesAreAnsweredEvenWhenJoinedOrSplit()
    {
        var clock = new StoppedClock(DateTimeOffset.FromUnixTimeMilliseconds(1_700_000_000_123));
        await using var service = await TestService.Start(settings => settings with { Clock = clock });
        using var socket = await service.Connect();

        await Send(socket, GateRouteIdHex);
        await Send(socket, HeartbeatHex);
        Assert.Equal(HeartbeatReplyHex, await Receive(socket));
        // Two whole packets and the first byte of a third, half of its length field. The two are
        // answered at once, and the third after its other three bytes arrive.
        await Send(socket, HeartbeatHex + HeartbeatHex + HeartbeatHex[..2]);
        Assert.Equal(HeartbeatReplyHex, await Receive(socket));
        Assert.Equal(HeartbeatReplyHex, await Receive(socket));
        await Send(socket, HeartbeatHex[2..]);
        Assert.Equal(HeartbeatReplyHex, await Receive(socket));

        // Neither a damaged packet nor an unknown message ends the connection.
        await Send(socket, "0001FF" + "00020801" + HeartbeatHex);
        // The heartbeat's reply is the next to arrive, so the two packets before it got none.
        Assert.Equal(HeartbeatReplyHex, await Receive(socket));
    }

    [Fact]
    public async Task EachRequestGetsAReplyOrAnError()
    {
        await using var service = await TestService.Start();
        var login = await service.LogIn("ann");
        var token = login.GetProperty("token").GetString()!;
        var uid = login.GetProperty("uid").GetInt64();
        using var game = new TestSocket(await service.Connect());

        (int Id, IMessage Request, int Error, IMessage? Reply)[] cases =
        [
            (1800, new CS_SOCIAL_LOGIN { Token = token }, 0, null),
            (1800, new CS_SOCIAL_LOGIN { Token = "guess" }, (int)errcode.SysTokenError, null),
            (1802, new CS_SOCIAL_MAIL_LIST { Count = 50 }, 0, null),
            (1804, new CS_SOCIAL_MAIL_READ { Id = { 5 } }, 0, new SC_SOCIAL_MAIL_READ { Id = { 5 } }),
            (2401, new CS_MATCH_PLAYER_LOGIN { Token = token, Uid = uid }, 0, null),
            (2401, new CS_MATCH_PLAYER_LOGIN { Token = token, Uid = uid + 1 }, (int)Errcode.MatchAuthenticationFailed, null),
            (2405, new CS_MATCH_APPLY(), (int)Errcode.MatchRequestErr, null),
            (1100, new CS_GM_ADD_GOODS(), (int)errcode.SysGmOff, null),
            (1382, new CS_STORE_PRODUCT_BUY(), (int)errcode.SysDeveloping, null),
        ];
        // A reply has the number of its request plus 1, as 1801 for 1800, and an empty body where
        // no reply is listed. The cases share one connection and their order matters: the logins
        // stand before the requests that need them, and a failed login after a good one leaves the
        // player logged in.
        foreach (var (id, request, error, reply) in cases)
            Assert.Equal(new PbPacket { Cmd = id + 1, Error = error, Body = reply?.ToByteString() ?? ByteString.Empty }, await game.Ask(id, request));

        // A notice keeps the number it is sent with, and an empty message leaves the packet
        // nothing but that number.
        await service.Server.NotifyAll(901, new SC_SYS_OFFLINE_NTF());
        Assert.Equal(new PbPacket { Cmd = 901 }, await game.Receive());
    }

    [Fact]
    public async Task AConnectionBelongsToOnePlayerAndGetsOnlyTheirMessages()
    {
        const int NewMail = 1810;
        await using var service = await TestService.Start();
        var (ann, bob) = (await service.LogIn("ann"), await service.LogIn("bob"));
        using var annsGame = new TestSocket(await service.Connect());
        using var bobsGame = new TestSocket(await service.Connect());
        Assert.Equal(errcode.SysNotLogin, await AskForMails(annsGame));
        // NotifyPlayer tells whether a connection of that player took the message; Ann's isn't
        // logged in yet.
        Assert.False(await NotifyOfMail(ann));

        Assert.Equal(errcode.Ok, await LogIn(annsGame, ann));
        // The connection stays Ann's after this refusal, as her next mail request shows.
        Assert.Equal(errcode.SysTokenError, await LogIn(annsGame, bob));
        Assert.Equal(errcode.Ok, await LogIn(bobsGame, bob));
        Assert.Equal(errcode.Ok, await AskForMails(annsGame));
        Assert.True(await NotifyOfMail(bob));
        Assert.Equal(NewMail, (await bobsGame.Receive()).Cmd);
        // A notice for Bob that went to Ann would be read here in place of the answer, and this
        // answer later in place of SysNotLogin, which would fail the test.
        Assert.Equal(errcode.Ok, await AskForMails(annsGame));

        // The account logs in again, as from another game, so the first game gets no more messages.
        ann = await service.LogIn("ann");
        Assert.False(await NotifyOfMail(ann));
        Assert.Equal(errcode.SysNotLogin, await AskForMails(annsGame));
        // Kept apart from its TestSocket, which has no way to close the connection with a
        // handshake.
        var line = await service.Connect();
        using (var annsNextGame = new TestSocket(line))
        {
            Assert.Equal(errcode.Ok, await LogIn(annsNextGame, ann));
            Assert.True(await NotifyOfMail(ann));
            Assert.Equal(NewMail, (await annsNextGame.Receive()).Cmd);
            await line.CloseAsync(WebSocketCloseStatus.NormalClosure, null, TestContext.Current.CancellationToken);
        }

        // Waits, because the service confirms the end of a connection a moment before it forgets the connection.
        while (await NotifyOfMail(ann))
            await Task.Delay(10, TestContext.Current.CancellationToken);
        Assert.Equal(errcode.SysNotLogin, await AskForMails(annsGame));

        Task<bool> NotifyOfMail(JsonElement login)
            => service.Server.NotifyPlayer(login.GetProperty("uid").GetInt64(), NewMail, new SC_SOCIAL_MAIL_UPDATE_NTF());
    }

    private static Task<errcode> LogIn(TestSocket game, JsonElement login)
        => SendAndGetError(game, 1800, new CS_SOCIAL_LOGIN { Token = login.GetProperty("token").GetString() });

    private static Task<errcode> AskForMails(TestSocket game) => SendAndGetError(game, 1802, new CS_SOCIAL_MAIL_LIST { Count = 50 });

    private static async Task<errcode> SendAndGetError(TestSocket game, int id, IMessage request) => (errcode)(await game.Ask(id, request)).Error;

    private static Task Send(WebSocket socket, string bytes)
        => socket.SendAsync(Convert.FromHexString(bytes), WebSocketMessageType.Binary, true, TestContext.Current.CancellationToken);

    private static async Task<string> Receive(WebSocket socket)
    {
        // The expected replies have 13 bytes, so one read takes a whole message.
        var bytes = new byte[100];
        var message = await socket.ReceiveAsync(bytes, TestContext.Current.CancellationToken).WaitAsync(TimeSpan.FromMinutes(1));
        return Convert.ToHexString(bytes, 0, message.Count);
    }
}
