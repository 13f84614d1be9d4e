/*
 * Serves each game's WebSocket from accept to disconnect. Serve registers the connection and runs
 * Listen, which feeds received bytes into Frames and lets Answer handle one packet at a time.
 * Answers leave through Send, where changeAnswer can alter or drop them. However the loop ends,
 * Serve takes the connection out of the open set, the players and the matches.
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

/// <summary>Carries the messages of all connected games.</summary>
internal sealed class GameSockets(SocketAnswers answers, Players players, MatchService matches, AnswerChange? changeAnswer, CancellationToken serviceEnds)
{
    /// <summary>
    /// Used as a set; the bool values carry no meaning.
    /// </summary>
    private readonly ConcurrentDictionary<GameSocket, bool> open = [];

    public async Task Serve(HttpContext context)
    {
        // Waiting ends when either the request is aborted or the service stops.
        using var end = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, serviceEnds);
        using var socket = new GameSocket(await context.WebSockets.AcceptWebSocketAsync(), end.Token);
        open[socket] = true;
        try
        {
            await Listen(socket);
        }
        catch (Exception failure) when (failure is WebSocketException or OperationCanceledException)
        {
            // The game or the service is gone.
        }
        catch (InvalidDataException failure)
        {
            Console.Error.WriteLine($"A game is disconnected: {failure.Message}");
        }
        finally
        {
            // This runs before the using statements dispose the socket, so a closed connection is
            // no longer in the set that Notify walks.
            open.TryRemove(socket, out _);
            players.Leave(socket);
            matches.Leave(socket);
        }
    }

    /// <summary>
    /// Goes to every open connection, whether or not its game has logged in.
    /// </summary>
    public Task Notify(PbPacket notice) => Task.WhenAll(open.Keys.Select(socket => socket.TrySend(Frames.Write(notice))));

    private async Task Listen(GameSocket socket)
    {
        var frames = new Frames();
        while (await socket.Receive() is { } piece)
        {
            frames.Add(piece.Span);
            // One piece can complete several packets, so all are taken out before the next
            // receive. Each send is awaited first, which keeps the answers in the order of the
            // requests.
            while (Answer(frames, socket) is { } sending)
                if (!await sending)
                    return;
        }
    }

    /// <returns>Null when there is no packet; otherwise whether the connection goes on, once the answer has left.</returns>
    private Task<bool>? Answer(Frames frames, GameSocket sender)
    {
        // Stays in place when no reply is sent, so an unknown or damaged message does not end the
        // connection.
        var sending = Task.FromResult(true);
        try
        {
            if (frames.Next() is not { } packet)
                return null;
            if (!answers.Answer(packet, sender, reply => sending = Send(sender, packet.Cmd, new Answer(Frames.Write(reply)))))
                Console.Error.WriteLine($"Message {packet.Cmd} is unknown and gets no answer.");
        }
        catch (Exception failure) when (failure is InvalidProtocolBufferException or SqliteException)
        {
            // Frames.Next has already removed a damaged packet, so the next can be read. An
            // impossible length is not caught here and ends the connection in Serve.
            Console.Error.WriteLine($"A message could not be read or carried out and gets no answer: {failure.Message}");
        }

        return sending;
    }

    /// <returns>Whether the connection goes on.</returns>
    private async Task<bool> Send(GameSocket socket, int request, Answer answer)
    {
        if (changeAnswer is not null)
        {
            // Null drops the answer, but the connection goes on.
            if (await changeAnswer(request.ToString(CultureInfo.InvariantCulture), answer) is not { } changed)
                return true;
            answer = changed;
        }

        foreach (var piece in answer.Pieces)
            await socket.Send(piece);
        // False makes Listen return, and Serve then closes up.
        return !answer.BreaksOff;
    }
}
