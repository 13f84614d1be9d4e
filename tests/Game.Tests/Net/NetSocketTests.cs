/*
 * Tests the real NetSocket against a local HttpListener that accepts it as a web socket. NetSocket
 * connects from its constructor and queues what happens to it. WaitForEvent polls that queue and
 * takes out one event per call, so the order of the calls in a test is the expected order of the
 * events.
 */
using System.Net;
using System.Net.WebSockets;
using Ferrox.Net;
using Pavik.Engine.Tests;

namespace Pavik.Game.Tests;

public sealed class NetSocketTests
{
    [Fact]
    public async Task MessagesGoAndComeInTheirOrder()
    {
        using var listener = new HttpListener();
        var port = TestPort.FindFree();
        listener.Prefixes.Add($"http://127.0.0.1:{port}/");
        listener.Start();
        using var socket = new NetSocket($"ws://127.0.0.1:{port}");
        using var server = (await (await listener.GetContextAsync()).AcceptWebSocketAsync(null)).WebSocket;
        Assert.Equal(SocketEventKind.Opened, (await WaitForEvent(socket)).Kind);

        var buffer = new byte[10];
        // The two sends are not awaited, yet the server must read them as separate messages of one
        // byte, 1 before 2.
        socket.Send([1]);
        socket.Send([2]);
        for (var i = 1; i <= 2; i++)
        {
            Assert.Equal(1, (await server.ReceiveAsync(buffer, CancellationToken.None)).Count);
            Assert.Equal(i, buffer[0]);
        }

        // This is one message in two fragments: with endOfMessage false the first yields no event,
        // and the socket reports 3 and 4 together.
        await server.SendAsync(new byte[] { 3 }, WebSocketMessageType.Binary, endOfMessage: false, CancellationToken.None);
        await server.SendAsync(new byte[] { 4 }, WebSocketMessageType.Binary, endOfMessage: true, CancellationToken.None);
        Assert.Equal([3, 4], (await WaitForEvent(socket)).Data);
        await server.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "enough", CancellationToken.None);
        Assert.Equal("enough", (await WaitForEvent(socket)).Reason);
    }

    [Fact]
    public async Task ASilentlyLostConnectionIsDetected()
    {
        using var listener = new HttpListener();
        var port = TestPort.FindFree();
        listener.Prefixes.Add($"http://127.0.0.1:{port}/");
        listener.Start();
        using var socket = new NetSocket($"ws://127.0.0.1:{port}", TimeSpan.FromMilliseconds(50));
        // This server never reads, so the socket gets no answer.
        using var server = (await (await listener.GetContextAsync()).AcceptWebSocketAsync(null)).WebSocket;
        Assert.Equal(SocketEventKind.Opened, (await WaitForEvent(socket)).Kind);
        Assert.Equal(SocketEventKind.Ended, (await WaitForEvent(socket)).Kind);
    }

    [Theory]
    [InlineData("ws://gate.example:80", "is not encrypted")]
    [InlineData("nonsense", "")]
    public async Task UnencryptedAndInvalidAddressesAreRejected(string address, string reason)
    {
        // A bad address does not make the constructor throw; the refusal arrives as an Ended event
        // that carries the reason.
        using var socket = new NetSocket(address);
        var end = await WaitForEvent(socket);
        Assert.Equal(SocketEventKind.Ended, end.Kind);
        Assert.Contains(reason, end.Reason);
    }

    private static async Task<SocketEvent> WaitForEvent(NetSocket socket)
    {
        // 1000 rounds of 10 milliseconds give up after ten seconds or more, so a missing event
        // fails the test instead of hanging it.
        for (var i = 0; i < 1000; i++)
        {
            if (socket.TryDequeueEvent(out var happened))
                return happened;
            await Task.Delay(10);
        }

        throw new TimeoutException("Nothing happened to the socket.");
    }
}
