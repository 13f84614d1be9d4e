/*
 * Runs one receive loop for each connected game: bytes go through a PacketFramer, complete packets
 * go to the handler, and its reply goes back as an Answer unless changeAnswer alters or withholds
 * it. The loop waits until an answer is sent before it takes the next packet. However the loop
 * ends, the connection leaves openConnections, the players and the matches. NotifyAll reaches the
 * same connections from outside the loops.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Net.WebSockets;
using CommonGameModule.PbCore;
using Google.Protobuf;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Pavik.LocalService.Matches;

namespace Pavik.LocalService.Sockets;

/// <summary>Receives the messages of all connected games, and sends the answers.</summary>
internal sealed class WebSocketServer(
    SocketRequestHandler handler, PlayerConnections players, MatchService matches, AnswerInterceptor? changeAnswer, CancellationToken serviceEnds)
{
    /// <summary>
    /// Serves as a set, so the bool has no meaning. It is concurrent because connections come and
    /// go while NotifyAll walks the keys.
    /// </summary>
    private readonly ConcurrentDictionary<ClientConnection, bool> openConnections = [];

    public async Task HandleConnection(HttpContext context)
    {
        // The token is cancelled by whichever comes first, the aborted request or the end of the
        // service.
        using var end = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, serviceEnds);
        using var socket = new ClientConnection(await context.WebSockets.AcceptWebSocketAsync(), end.Token);
        openConnections[socket] = true;
        try
        {
            await ReceiveAndAnswerMessages(socket);
        }
        catch (Exception failure) when (failure is WebSocketException or OperationCanceledException)
        {
            // Nothing to report: the game has closed the connection, or the service is ending.
        }
        catch (InvalidDataException failure)
        {
            Console.Error.WriteLine($"The server disconnected a game, because it could not read the game's data: {failure.Message}");
        }
        finally
        {
            openConnections.TryRemove(socket, out _);
            players.RemoveConnection(socket);
            matches.OnConnectionLost(socket);
        }
    }

    public Task NotifyAll(PbPacket notice) => Task.WhenAll(openConnections.Keys.Select(socket => socket.TrySend(PacketFramer.CreateFrame(notice))));

    private async Task ReceiveAndAnswerMessages(ClientConnection socket)
    {
        var frames = new PacketFramer();
        while (await socket.Receive() is { } piece)
        {
            frames.AddBytes(piece.Span);
            // One piece can hold several packets or only part of one, so the complete ones are
            // used up before more is received.
            while (AnswerNextPacket(frames, socket) is { } sending)
                if (!await sending)
                    return;
        }
    }

    /// <returns>Null if there is no complete packet. Otherwise a task that ends when the answer is sent, with whether the connection stays open.</returns>
    private Task<bool>? AnswerNextPacket(PacketFramer frames, ClientConnection sender)
    {
        // This result stays if nothing is sent, as for an unknown or unreadable message, and lets
        // the loop go on.
        var sending = Task.FromResult(true);
        try
        {
            if (frames.ReadPacket() is not { } packet)
                return null;
            // Only a reply given before AnswerRequest returns is waited for, because the task is
            // read right afterwards.
            if (!handler.AnswerRequest(packet, sender, reply => sending = SendAnswer(sender, packet.Cmd, new Answer(PacketFramer.CreateFrame(reply)))))
                Console.Error.WriteLine($"The server ignored a message of the unknown type {packet.Cmd}.");
        }
        catch (Exception failure) when (failure is InvalidProtocolBufferException or SqliteException)
        {
            Console.Error.WriteLine($"The server could not read or handle a game's message, and did not answer it: {failure.Message}");
        }

        return sending;
    }

    /// <returns>Whether the connection stays open.</returns>
    private async Task<bool> SendAnswer(ClientConnection socket, int request, Answer answer)
    {
        if (changeAnswer is not null)
        {
            // Null withholds the answer, but the connection stays open.
            if (await changeAnswer(request.ToString(CultureInfo.InvariantCulture), answer) is not { } changed)
                return true;
            answer = changed;
        }

        foreach (var piece in answer.ByteChunks)
            await socket.Send(piece);
        // False ends the receive loop after the chunks are sent, and HandleConnection then cleans
        // up.
        return !answer.AbortsConnection;
    }
}
