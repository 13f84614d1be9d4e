using System.Net;
using Pavik.Engine.Tests;

namespace Pavik.Game.Tests;

/// <summary>A web server on this machine that serves the files that a test has put there.</summary>
internal sealed class TestFileServer : IDisposable
{
    private readonly HttpListener listener = new();

    public TestFileServer()
    {
        Address = $"http://127.0.0.1:{TestPort.FindFree()}/";
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = AnswerRequests();
    }

    /// <summary>The server's address, with a slash at the end.</summary>
    public string Address { get; }

    /// <summary>The files by path, without a slash at the start. A path that isn't listed is missing, and one with null gets no answer.</summary>
    public Dictionary<string, byte[]?> Files { get; } = [];

    /// <summary>The paths that answer with an error code.</summary>
    public Dictionary<string, int> ErrorCodesByPath { get; } = [];

    /// <summary>Each request as "method path type token body", without the parts that it doesn't have.</summary>
    public List<string> Requests { get; } = [];

    public void Dispose() => listener.Close();

    private async Task AnswerRequests()
    {
        while (listener.IsListening)
        {
            var exchange = await listener.GetContextAsync().ConfigureAwait(false);
            var (request, path) = (exchange.Request, exchange.Request.Url!.AbsolutePath[1..]);
            using var reader = new StreamReader(request.InputStream);
            lock (Requests)
                Requests.Add(string.Join(' ', new[] { request.HttpMethod, path, request.ContentType, request.Headers["token"], reader.ReadToEnd() }
                    .Where(part => part?.Length > 0)));
            var isKnown = Files.TryGetValue(path, out var content);
            if (isKnown && content is null)
                continue;
            exchange.Response.StatusCode = ErrorCodesByPath.GetValueOrDefault(path, isKnown ? 200 : 404);
            exchange.Response.Close(content ?? [], willBlock: true);
        }
    }
}
