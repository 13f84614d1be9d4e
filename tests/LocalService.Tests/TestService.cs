/*
 * Starts a service for one test and gives the test HTTP requests and WebSocket connections to it.
 * Start makes the folder, settles the settings and waits for the server; LogIn builds on Ask, and
 * Ask on Send, while Connect opens a socket. DisposeAsync ends the server and removes the folder,
 * so a test has to hold the instance until its last request.
 */
using System.Net.Http.Json;
using System.Net.WebSockets;
using System.Text.Json;

namespace Pavik.LocalService.Tests;

/// <summary>Runs the service inside the test's process, on free ports and with a data folder that is deleted afterwards.</summary>
internal sealed class TestService : IAsyncDisposable
{
    private readonly DirectoryInfo folder;
    private readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false });

    private TestService(DirectoryInfo folder, LocalServer server)
    {
        this.folder = folder;
        Server = server;
    }

    public LocalServer Server { get; }

    public string DatabasePath => GetDatabasePath(folder);

    public static async Task<TestService> Start(Func<ServiceSettings, ServiceSettings>? change = null, string? database = null)
    {
        var folder = Directory.CreateTempSubdirectory("pavik");
        if (database is not null)
            await File.WriteAllTextAsync(GetDatabasePath(folder), database);
        // Port 0 lets the system pick a free port, so services can run side by side; requests take
        // the real addresses from Server.
        var settings = new ServiceSettings
        {
            DataFolder = folder.FullName,
            ShippedFolder = null,
            HttpPort = 0,
            SocketPort = 0,
            // Never ends by itself, because a busy machine may take minutes between two requests.
            IdleTimeout = Timeout.InfiniteTimeSpan,
        };
        return new TestService(folder, await LocalServer.Start(change is null ? settings : change(settings)));
    }

    /// <summary>
    /// Without a body this is a GET, otherwise a POST. The caller owns the response, whatever its
    /// status.
    /// </summary>
    public async Task<HttpResponseMessage> Send(string path, object? body = null, string? token = null, params (string Name, string Value)[] headers)
    {
        using var request = new HttpRequestMessage(body is null ? HttpMethod.Get : HttpMethod.Post, Server.HttpAddress + path);
        // The default options keep property names as they are written; JsonContent by itself would
        // use the web options, with camel case.
        request.Content = body is null ? null : JsonContent.Create(body, options: JsonSerializerOptions.Default);
        // The token header goes out even when there is no token, and is then empty.
        foreach (var (name, value) in headers.Append(("token", token ?? "")))
            request.Headers.Add(name, value);
        return await client.SendAsync(request, TestContext.Current.CancellationToken);
    }

    /// <returns>The whole answer.</returns>
    public async Task<JsonElement> Ask(string path, object? body = null, string? token = null)
    {
        using var response = await Send(path, body, token);
        // An error status throws HttpRequestException before the body is read as JSON.
        return await response.EnsureSuccessStatusCode().Content.ReadFromJsonAsync<JsonElement>(TestContext.Current.CancellationToken);
    }

    public async Task<JsonElement> LogIn(string userId, string device = "first", string? channel = null)
        => (await Ask("/auth/login", new { userId, userExt = (string?)null, channel, deviceID = device })).GetProperty("data");

    public async Task<ClientWebSocket> Connect(params (string Name, string Value)[] headers)
    {
        var socket = new ClientWebSocket();
        socket.Options.Proxy = null;
        foreach (var (name, value) in headers)
            socket.Options.SetRequestHeader(name, value);
        await socket.ConnectAsync(Server.SocketAddress, TestContext.Current.CancellationToken);
        return socket;
    }

    public async ValueTask DisposeAsync()
    {
        client.Dispose();
        // The server ends before the folder is deleted, because the folder holds its data until
        // then.
        await Server.DisposeAsync();
        folder.Delete(true);
    }

    private static string GetDatabasePath(DirectoryInfo folder) => Path.Combine(folder.FullName, "Accounts.db");
}
