using System.Net.WebSockets;
using System.Text.Json;
using CommonGameModule.PbClientMsg;
using CommonGameModule.PbCore;
using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Tests;

public sealed class SocketTests
{
    private const string Route = "00002710";
    private const string Heartbeat = "00020864";
    private const string HeartbeatReply = "000B0865220708FBD095FFBC31";

    [Fact]
    public async Task MessagesAreAnsweredEvenWhenJoinedOrSplit()
    {
        var clock = new StoppedClock(DateTimeOffset.FromUnixTimeMilliseconds(1_700_000_000_123));
        await using var service = await TestService.Start(settings => settings with { Clock = clock });
        var login = await service.Login("ann");
        var token = login.GetProperty("token").GetString()!;
        var uid = login.GetProperty("uid").GetInt64();
        using var socket = await service.Connect();

        await Send(socket, Route);
        await Send(socket, Heartbeat);
        Assert.Equal(HeartbeatReply, await Receive(socket));
        await Send(socket, Heartbeat + Heartbeat + Heartbeat[..2]);
        Assert.Equal(HeartbeatReply, await Receive(socket));
        Assert.Equal(HeartbeatReply, await Receive(socket));
        await Send(socket, Heartbeat[2..]);
        Assert.Equal(HeartbeatReply, await Receive(socket));

        (int Id, IMessage Request, string Reply)[] cases =
        [
            (1800, new CS_SOCIAL_LOGIN { Token = token }, "000308890E"),
            (1800, new CS_SOCIAL_LOGIN { Token = "guess" }, "000508890E1804"),
            (1802, new CS_SOCIAL_MAIL_LIST { Count = 50 }, "0003088B0E"),
            (1804, new CS_SOCIAL_MAIL_READ { Id = { 5 } }, "0008088D0E22030A0105"),
            (2401, new CS_MATCH_PLAYER_LOGIN { Token = token, Uid = uid }, "000308E212"),
            (2401, new CS_MATCH_PLAYER_LOGIN { Token = token, Uid = uid + 1 }, "000608E212189203"),
            (1100, new CS_GM_ADD_GOODS(), "000508CD081809"),
            (2405, new CS_MATCH_APPLY(), "000608E612189803"),
        ];
        foreach (var (id, request, reply) in cases)
            Assert.Equal((id, reply), (id, await Ask(socket, id, request)));

        // Neither a damaged packet nor an unknown message ends the connection.
        await Send(socket, "0001FF" + "00020801" + Heartbeat);
        Assert.Equal(HeartbeatReply, await Receive(socket));

        await service.Server.Notify(901, new SC_SYS_OFFLINE_NTF());
        Assert.Equal("0003088507", await Receive(socket));
    }

    [Fact]
    public async Task AConnectionBelongsToOnePlayerAndGetsOnlyTheirMessages()
    {
        const string NotLoggedIn = "0005088B0E1810";
        const string Mails = "0003088B0E";
        await using var service = await TestService.Start();
        var (ann, bob) = (await service.Login("ann"), await service.Login("bob"));
        using var annsGame = await Open(service);
        using var bobsGame = await Open(service);
        Assert.Equal(NotLoggedIn, await AskForMails(annsGame));
        Assert.False(await Notify(ann));

        Assert.Equal("000308890E", await LogIn(annsGame, ann));
        Assert.Equal("000508890E1804", await LogIn(annsGame, bob));
        Assert.Equal("000308890E", await LogIn(bobsGame, bob));
        Assert.Equal(Mails, await AskForMails(annsGame));
        Assert.True(await Notify(bob));
        Assert.Equal("000308920E", await Receive(bobsGame));
        Assert.Equal(Mails, await AskForMails(annsGame));

        // The account logs in again, as from another game, so the first game gets no more messages.
        ann = await service.Login("ann");
        Assert.False(await Notify(ann));
        Assert.Equal(NotLoggedIn, await AskForMails(annsGame));
        using (var annsNextGame = await Open(service))
        {
            Assert.Equal("000308890E", await LogIn(annsNextGame, ann));
            Assert.True(await Notify(ann));
            Assert.Equal("000308920E", await Receive(annsNextGame));
            await annsNextGame.CloseAsync(WebSocketCloseStatus.NormalClosure, null, TestContext.Current.CancellationToken);
        }

        // Waits, because the service confirms the end of a connection a moment before it forgets the connection.
        while (await Notify(ann))
            await Task.Delay(10, TestContext.Current.CancellationToken);
        Assert.Equal(NotLoggedIn, await AskForMails(annsGame));

        Task<bool> Notify(JsonElement login) => service.Server.Notify(login.GetProperty("uid").GetInt64(), 1810, new SC_SOCIAL_MAIL_UPDATE_NTF());
    }

    private static async Task<WebSocket> Open(TestService service)
    {
        var socket = await service.Connect();
        await Send(socket, Route);
        return socket;
    }

    private static Task<string> LogIn(WebSocket socket, JsonElement login)
        => Ask(socket, 1800, new CS_SOCIAL_LOGIN { Token = login.GetProperty("token").GetString() });

    private static Task<string> AskForMails(WebSocket socket) => Ask(socket, 1802, new CS_SOCIAL_MAIL_LIST { Count = 50 });

    private static async Task<string> Ask(WebSocket socket, int id, IMessage request)
    {
        var packet = new PbPacket { Cmd = id, Body = request.ToByteString() }.ToByteArray();
        await Send(socket, $"{packet.Length:X4}{Convert.ToHexString(packet)}");
        return await Receive(socket);
    }

    private static Task Send(WebSocket socket, string bytes)
        => socket.SendAsync(Convert.FromHexString(bytes), WebSocketMessageType.Binary, true, TestContext.Current.CancellationToken);

    private static async Task<string> Receive(WebSocket socket)
    {
        var bytes = new byte[100];
        var message = await socket.ReceiveAsync(bytes, TestContext.Current.CancellationToken).WaitAsync(TimeSpan.FromMinutes(1));
        return Convert.ToHexString(bytes, 0, message.Count);
    }
}
