/*
 * Carries out one request away from the main thread, either over HTTP with Send or from a local
 * file with ReadFile. Both pass their stream to ReadStream, which gathers the bytes for the answer
 * or hands them on block by block through deliverBlock. Meanwhile another thread may read the byte
 * counts to show progress, or cancel the transfer. An instance serves a single transfer, because
 * its counts and its cancellation are never reset.
 */
using System.Buffers;

namespace Pavik.Engine;

/// <summary>The part of a request that runs beside the game: it sends, receives and reads files.</summary>
internal sealed class WebTransfer(
    string address,
    byte[]? body,
    IReadOnlyList<(string Name, string Value)> headers,
    bool followsRedirects,
    float timeOut,
    Action<byte[], int>? deliverBlock)
{
    private const int BlockSize = 64 * 1024;
    /// <summary>
    /// Redirects are a setting of the handler, not of a request, so each choice has its own client.
    /// All transfers share the two, so that connections can be reused.
    /// </summary>
    private static readonly HttpClient Client = CreateClient(followsRedirects: true);
    private static readonly HttpClient NoRedirectClient = CreateClient(followsRedirects: false);

    private readonly CancellationTokenSource cancellation = new();
    private long receivedByteCount;
    private long expectedByteCount;

    public long ReceivedByteCount => Interlocked.Read(ref receivedByteCount);

    public long ExpectedByteCount => Interlocked.Read(ref expectedByteCount);

    public void Abort() => cancellation.Cancel();

    /// <summary>Sends the request and returns its answer. This never throws an exception: what went wrong is in the answer.</summary>
    public async Task<WebResponse> Send()
    {
        try
        {
            RestartTimeout();
            using var request = CreateRequest();
            var client = followsRedirects ? Client : NoRedirectClient;
            // This returns as soon as the headers are there. Waiting for the whole body would hold
            // back blocks and progress, and the timeout could not start again with each piece.
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancellation.Token);
            using var content = await response.Content.ReadAsStreamAsync(cancellation.Token);
            var code = (int)response.StatusCode;
            var bytes = await ReadStream(content, response.Content.Headers.ContentLength ?? 0, response.IsSuccessStatusCode);
            return response.IsSuccessStatusCode
                ? new WebResponse(WebFailure.None, code, "", bytes)
                : new WebResponse(WebFailure.Http, code, $"HTTP {code} {response.ReasonPhrase}", bytes);
        }
        catch (Exception failure)
        {
            return CreateFailureResponse(failure);
        }
    }

    /// <param name="path">Null for a file that does not exist or must not be read.</param>
    public async Task<WebResponse> ReadFile(string? path)
    {
        if (path is null)
            return new WebResponse(WebFailure.Http, 404, $"There is no file '{address}' in the game's folders.", []);
        try
        {
            using var file = File.OpenRead(path);
            return new WebResponse(WebFailure.None, 200, "", await ReadStream(file, file.Length, isWanted: true));
        }
        catch (Exception failure)
        {
            return CreateFailureResponse(failure);
        }
    }

    private static HttpClient CreateClient(bool followsRedirects)
    {
        var handler = new SocketsHttpHandler { UseCookies = false, AllowAutoRedirect = followsRedirects, Proxy = new LoopbackBypassProxy() };
        // HttpClient's own limit of 100 s is off, so that a longer TimeoutSeconds is not cut
        // short.
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }

    /// <summary>
    /// Abort cancels the same token, but WebRequest has then set its own error and ignores this
    /// one.
    /// </summary>
    private WebResponse CreateFailureResponse(Exception failure) => new(WebFailure.Network, 0,
        failure is OperationCanceledException ? $"The server sent nothing for {timeOut} s." : failure.Message, []);

    private HttpRequestMessage CreateRequest()
    {
        var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, address);
        if (body is not null)
            request.Content = new ByteArrayContent(body);
        foreach (var (name, value) in headers)
        {
            if (request.Headers.TryAddWithoutValidation(name, value))
                continue;

            // .NET accepts headers that describe a body, such as Content-Type, only if there is a body, so an empty one is added.
            request.Content ??= new ByteArrayContent([]);
            request.Content.Headers.TryAddWithoutValidation(name, value);
        }

        return request;
    }

    private async Task<byte[]> ReadStream(Stream source, long length, bool isWanted)
    {
        const int MostInMemory = 64 * 1024 * 1024;
        // A length of 0 means unknown; WebRequest.Progress then stays 0 until the end.
        Interlocked.Exchange(ref expectedByteCount, length);
        using var gathered = new MemoryStream();
        var block = ArrayPool<byte>.Shared.Rent(BlockSize);
        while (await source.ReadAsync(block, cancellation.Token) is > 0 and var count)
        {
            RestartTimeout();
            Interlocked.Add(ref receivedByteCount, count);
            // The body of an error answer is gathered even if there is a receiver, which thus gets
            // only good data.
            if (!isWanted || deliverBlock is null)
            {
                // Exactly 67,108,864 bytes still pass. Delivered blocks don't count, so a larger
                // download needs a receiver.
                if (gathered.Length + count > MostInMemory)
                    throw new InvalidDataException($"The answer has more than {MostInMemory} bytes, which is too much for the memory.");
                gathered.Write(block, 0, count);
                continue;
            }

            // The receiver returns the block to the pool when it is done with it.
            deliverBlock(block, count);
            // The old block may still wait for the main thread, and reading into it would
            // overwrite its data.
            block = ArrayPool<byte>.Shared.Rent(BlockSize);
        }

        ArrayPool<byte>.Shared.Return(block);
        return gathered.ToArray();
    }

    private void RestartTimeout()
    {
        // Each call replaces the last deadline: with 30 s, a piece that comes after 20 s moves the
        // end to 50 s.
        if (timeOut > 0)
            cancellation.CancelAfter(TimeSpan.FromSeconds(timeOut));
    }
}
