using CommonGameModule.PbCore;
using Ferrox.Net;
using Google.Protobuf;
using Proj_pavik.PbClientMsg;

namespace Pavik.LocalService.Tests;

/// <summary>Sends the messages of a game to the match service, without running a game.</summary>
internal sealed class MatchClient : IDisposable
{
    private readonly TestSocket socket;

    private MatchClient(TestSocket socket, string token, long player)
    {
        this.socket = socket;
        Token = token;
        PlayerId = player;
    }

    public string Token { get; }

    public long PlayerId { get; }

    /// <summary>Connects a player who has logged in to the match service.</summary>
    public static async Task<MatchClient> ConnectAndLogIn(TestService service, string name)
    {
        var login = await service.LogIn(name);
        var game = await Connect(service, login.GetProperty("token").GetString()!, login.GetProperty("uid").GetInt64());
        Assert.Equal(new SC_MATCH_PLAYER_LOGIN(), await game.LogIn());
        return game;
    }

    /// <summary>Connects a player whom the match service doesn't know yet.</summary>
    public static async Task<MatchClient> Connect(TestService service, string token, long player)
        => new(new TestSocket(await service.Connect()), token, player);

    public Task<IMessage> LogIn() => Ask(new CS_MATCH_PLAYER_LOGIN { Token = Token, Uid = PlayerId });

    /// <returns>The answer. An error in its place makes the test fail.</returns>
    public async Task<IMessage> Ask(IMessage request) => ParseMessage(await Send(request));

    /// <returns>The error that comes in place of an answer.</returns>
    public async Task<Errcode> SendAndGetError(IMessage request) => (Errcode)(await Send(request)).Error;

    /// <returns>The next message that the service sends without a request.</returns>
    public async Task<IMessage> ReceiveNotice() => ParseMessage(await socket.Receive());

    public void Dispose() => socket.Dispose();

    private static IMessage ParseMessage(PbPacket packet)
    {
        Assert.Equal(0, packet.Error);
        var message = ProtocolTables.MatchTable.CreateMsgByProtocol((ushort)packet.Cmd)!;
        message.MergeFrom(packet.Body);
        return message;
    }

    private Task<PbPacket> Send(IMessage request) => socket.Ask(ProtocolTables.MatchTable.GetProtocolByType(request.GetType()), request);
}
