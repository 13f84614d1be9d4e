/*
 * Hosts the accounts' HTTP endpoint and the game's WebSocket in one Kestrel application, on two
 * loopback ports that share a request pipeline. Start constructs the services, opens the ports,
 * publishes them through discovery and only then hands out the instance. Connections on both ports
 * go through a counter, which is given StopApplication as its way to end the service. Once the
 * application stops, WaitForShutdown completes, and DisposeAsync releases what the instance holds.
 */
using System.Net;
using CommonGameModule.PbCore;
using Google.Protobuf;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Extensions.Hosting;
using Pavik.LocalService.Accounts;
using Pavik.LocalService.GiftCodes;
using Pavik.LocalService.Leaderboards;
using Pavik.LocalService.Mails;
using Pavik.LocalService.Matches;
using Pavik.LocalService.Sockets;

namespace Pavik.LocalService;

/// <summary>The game's server on the player's own machine: accounts and saved data over HTTP, messages over a WebSocket.</summary>
public sealed class LocalServer : IAsyncDisposable
{
    private const int MaxRequestBytes = 4 * 1024 * 1024;

    private readonly WebApplication webApplication;
    private readonly AccountDatabase accounts;
    private readonly ConnectionCounter connectionCounter;
    private readonly PlayerConnections playerConnections;
    private readonly MatchService matchService;
    private readonly WebSocketServer socketServer;
    /// <summary>
    /// Null until Start creates it, so DisposeAsync has to allow for a start that failed before
    /// that.
    /// </summary>
    private ServiceDiscovery? discovery;

    private LocalServer(ServiceSettings settings)
    {
        accounts = AccountDatabase.Open(settings.DataFolder, settings.Clock);
        // The empty builder brings no server of its own, so Kestrel has to be added explicitly.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = MaxRequestBytes;
            // HTTP has to be registered before the socket, because Start tells the two addresses
            // apart by their position.
            kestrel.Listen(IPAddress.Loopback, settings.HttpPort, TrackConnections);
            kestrel.Listen(IPAddress.Loopback, settings.SocketPort, TrackConnections);
        });
        webApplication = builder.Build();
        connectionCounter = new ConnectionCounter(settings.Clock, settings.IdleTimeout, webApplication.Lifetime.StopApplication);
        playerConnections = new PlayerConnections(accounts);
        matchService = new MatchService(settings.Clock);
        var mails = new MailService(accounts, settings.Clock, settings.ShippedFolder);
        var socketHandler = new SocketRequestHandler(playerConnections, mails, matchService, settings.Clock);
        socketServer = new WebSocketServer(
            socketHandler, playerConnections, matchService, settings.InterceptAnswer, webApplication.Lifetime.ApplicationStopping);

        var gifts = new GiftCodeService(accounts, settings.ShippedFolder);
        var accountHandler = new AccountRequestHandler(accounts, gifts, new LeaderboardRequestHandler(accounts), settings.Clock);
        var accountEndpoint = new AccountHttpEndpoint(accountHandler, settings.InterceptAnswer, webApplication.Lifetime);
        // The filter comes first, so it runs before WebSocket handshakes as well as before HTTP
        // requests.
        webApplication.Use(BrowserRequestFilter.FilterRequest);
        webApplication.UseWebSockets();
        // The kind of request decides, not the port: a WebSocket handshake on the HTTP port
        // reaches the socket server too. UseWebSockets must come earlier, since it provides what
        // IsWebSocketRequest checks.
        webApplication.Run(context => context.WebSockets.IsWebSocketRequest ? socketServer.HandleConnection(context) : accountEndpoint.HandleRequest(context));
    }

    public Uri HttpAddress { get; private set; } = null!;

    public Uri SocketAddress { get; private set; } = null!;

    /// <exception cref="IOException">A port is taken, or the data folder cannot be used or has a service already.</exception>
    public static async Task<LocalServer> Start(ServiceSettings settings)
    {
        var server = new LocalServer(settings);
        try
        {
            server.discovery = new ServiceDiscovery(settings.DataFolder);
            await server.webApplication.StartAsync();
            // Read after the start, because a configured port 0 is replaced by the real one only
            // when Kestrel binds it.
            var addresses = server.webApplication.Urls.Select(address => new Uri(address)).ToArray();
            server.HttpAddress = new Uri(addresses[0], AccountHttpEndpoint.RootPath);
            server.SocketAddress = new UriBuilder(addresses[1]) { Scheme = "ws" }.Uri;
            // Published last, when both ports already accept connections.
            server.discovery.PublishPorts(server.HttpAddress.Port, server.SocketAddress.Port);
            return server;
        }
        catch
        {
            await server.DisposeAsync();
            throw;
        }
    }

    /// <summary>Sends every connected game a message that it hasn't requested.</summary>
    public Task NotifyAll(int id, IMessage notice) => socketServer.NotifyAll(new PbPacket { Cmd = id, Body = notice.ToByteString() });

    /// <summary>Sends the game of one player a message that it hasn't requested.</summary>
    /// <inheritdoc cref="PlayerConnections.Notify" path="/returns"/>
    public Task<bool> NotifyPlayer(long player, int id, IMessage notice)
        => playerConnections.Notify(player, new PbPacket { Cmd = id, Body = notice.ToByteString() });

    /// <summary>Waits until the service ends: when the system asks for it, or some time after the last game has disconnected.</summary>
    public Task WaitForShutdown() => webApplication.WaitForShutdownAsync();

    /// <summary>
    /// Stops the server first, so that requests can finish while the accounts and matches they use
    /// still exist. The database is closed before discovery is released.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        await webApplication.StopAsync();
        await webApplication.DisposeAsync();
        connectionCounter.Dispose();
        matchService.Dispose();
        accounts.Dispose();
        discovery?.Dispose();
    }

    /// <summary>
    /// Counts connections beneath HTTP: a kept-alive connection with ten requests counts once, and
    /// a WebSocket counts until it closes. The finally block keeps the count balanced when a
    /// connection ends with an exception.
    /// </summary>
    private void TrackConnections(ListenOptions listener) => listener.Use(next => async connection =>
    {
        connectionCounter.AddConnection();
        try
        {
            await next(connection);
        }
        finally
        {
            connectionCounter.RemoveConnection();
        }
    });
}
