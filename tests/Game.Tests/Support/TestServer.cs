using System.Net;
using Pavik.Engine.Tests;

namespace Pavik.Game.Tests;

/// <summary>A server on this machine that gives what a test has put there.</summary>
internal sealed class TestServer : IDisposable
{
    private readonly HttpListener listener = new();

    public TestServer()
    {
        Address = $"http://127.0.0.1:{TestPort.Find()}/";
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Serve();
    }

    /// <summary>With a slash at the end.</summary>
    public string Address { get; }

    /// <summary>By path, without a slash at the start; all others are missing, and none keeps silent.</summary>
    public Dictionary<string, byte[]?> Files { get; } = [];

    /// <summary>Those that answer with an error in place of their content.</summary>
    public Dictionary<string, int> Codes { get; } = [];

    /// <summary>Each as "method path type token body", as far as it has them.</summary>
    public List<string> Requests { get; } = [];

    public void Dispose() => listener.Close();

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            var exchange = await listener.GetContextAsync().ConfigureAwait(false);
            var (request, path) = (exchange.Request, exchange.Request.Url!.AbsolutePath[1..]);
            using var reader = new StreamReader(request.InputStream);
            lock (Requests)
                Requests.Add(string.Join(' ', new[] { request.HttpMethod, path, request.ContentType, request.Headers["token"], reader.ReadToEnd() }.Where(part => part?.Length > 0)));
            var isKnown = Files.TryGetValue(path, out var content);
            if (isKnown && content is null)
                continue;
            exchange.Response.StatusCode = Codes.GetValueOrDefault(path, isKnown ? 200 : 404);
            exchange.Response.Close(content ?? [], willBlock: true);
        }
    }
}
