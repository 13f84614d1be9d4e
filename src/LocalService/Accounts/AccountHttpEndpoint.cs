/*
 * Turns an HTTP request into a method-and-path string, has the request handler answer it, and
 * sends the result as JSON. HandleRequest picks the path and status, AnswerRequestAsJson builds
 * the bytes, and SendAnswer writes them, after the optional interceptor has seen them. A refused
 * request still gets status 200, with the error code in the JSON. Bad input, unknown requests and
 * database failures get only a status without a body.
 */
using System.Text.Json;
using Microsoft.AspNetCore.Http;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Hosting;
using Pavik.LocalService.Leaderboards;

namespace Pavik.LocalService.Accounts;

/// <summary>Receives the requests about accounts over HTTP, and sends the answers.</summary>
internal sealed class AccountHttpEndpoint(AccountRequestHandler handler, AnswerInterceptor? changeAnswer, IHostApplicationLifetime service)
{
    public const string RootPath = "/mini-data";

    public async Task HandleRequest(HttpContext context)
    {
        var path = context.Request.Path;
        if (path.StartsWithSegments(RootPath, out var accountPath))
        {
            // The account prefix is cut off, but the leaderboard prefix stays:
            // "/mini-data/auth/login" becomes "/auth/login", while "/mini-toplist/knock" is passed
            // on whole.
            path = accountPath;
        }
        else if (!path.StartsWithSegments(LeaderboardRequestHandler.RootPath))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }

        byte[]? text = null;
        try
        {
            using var body = new MemoryStream();
            await context.Request.Body.CopyToAsync(body, context.RequestAborted);
            // The stream's buffer can be longer than its content, so the span ends at the stream's
            // length.
            text = AnswerRequestAsJson($"{context.Request.Method} {path}", context.Request.Headers["token"], body.GetBuffer().AsSpan(0, (int)body.Length));
            context.Response.StatusCode = text is null ? StatusCodes.Status404NotFound : StatusCodes.Status200OK;
        }
        catch (JsonException)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
        }
        catch (BadHttpRequestException failure)
        {
            context.Response.StatusCode = failure.StatusCode;
        }
        catch (SqliteException failure)
        {
            Console.Error.WriteLine($"The server could not answer the request '{path}', because its database failed: {failure.Message}");
            context.Response.StatusCode = StatusCodes.Status500InternalServerError;
            // Ends this service. The games then start a new one, which replaces the damaged or missing database file.
            if (!AccountDatabase.IsTransientFailure(failure))
                service.StopApplication();
        }

        if (text is not null)
            await SendAnswer(context, path, new Answer(text));
    }

    private byte[]? AnswerRequestAsJson(string request, string? token, ReadOnlySpan<byte> body)
    {
        try
        {
            // Some answers hold lazy lists that query the database only while they are serialized.
            // Serializing here keeps those failures within the catch blocks of HandleRequest.
            return handler.AnswerRequest(request, token, body) is { } data
                ? JsonSerializer.SerializeToUtf8Bytes(new { code = AccountError.None, msg = "", data }, AccountJson.Options)
                : null;
        }
        catch (AccountRefusedException refusal)
        {
            return JsonSerializer.SerializeToUtf8Bytes(new { code = refusal.Error, msg = refusal.Message }, AccountJson.Options);
        }
    }

    private async Task SendAnswer(HttpContext context, string path, Answer answer)
    {
        // Ends the waiting and writing below when the game disconnects or the service stops.
        using var end = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, service.ApplicationStopping);
        if (changeAnswer is not null)
        {
            if (await changeAnswer(path, answer) is not { } changed)
            {
                // Without an answer, the request stays open until that token is cancelled. The
                // cancellation must not throw, or the abort would be skipped.
                await Task.Delay(Timeout.Infinite, end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
                context.Abort();
                return;
            }

            answer = changed;
        }

        context.Response.ContentType = "application/json; charset=utf-8";
        foreach (var piece in answer.ByteChunks)
        {
            await context.Response.Body.WriteAsync(piece, end.Token);
            // Flushing sends each piece on its own instead of collecting them in a buffer.
            await context.Response.Body.FlushAsync(end.Token);
        }

        if (answer.AbortsConnection)
            context.Abort();
    }
}
