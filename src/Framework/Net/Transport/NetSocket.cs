using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Ferrox.Net;

/// <summary>A WebSocket that sends and receives on background threads.</summary>
public sealed class NetSocket : INetSocket
{
    private const int MaxMessageBytes = 1 << 20;
    private static readonly TimeSpan CloseTimeout = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan DefaultPingTimeout = TimeSpan.FromSeconds(15);

    private readonly ClientWebSocket client = new();
    private readonly CancellationTokenSource cancellation = new();
    private readonly Channel<byte[]> outgoingMessages = Channel.CreateUnbounded<byte[]>();
    private readonly ConcurrentQueue<SocketEvent> events = [];

    /// <summary>Begins to connect.</summary>
    /// <param name="pingTimeout">How long the connection may be silent before a ping is sent, and how long the answer to the ping may take.</param>
    public NetSocket(string address, TimeSpan? pingTimeout = null)
    {
        // The WebSocket sends pings. Without them, the connection would seem open for many minutes after the network has gone.
        client.Options.KeepAliveInterval = pingTimeout ?? DefaultPingTimeout;
        client.Options.KeepAliveTimeout = pingTimeout ?? DefaultPingTimeout;
        _ = Task.Run(() => RunConnection(address));
    }

    public void Send(byte[] data) => outgoingMessages.Writer.TryWrite(data);

    public bool TryDequeueEvent(out SocketEvent happened) => events.TryDequeue(out happened);

    /// <summary>Closes the connection. Waiting messages are still sent if this takes less than a second.</summary>
    public void Dispose()
    {
        outgoingMessages.Writer.TryComplete();
        if (client.State == WebSocketState.Open)
            cancellation.CancelAfter(CloseTimeout);
        else
            cancellation.Cancel();
    }

    private async Task RunConnection(string address)
    {
        try
        {
            var uri = new Uri(address);
            if (uri.IsLoopback)
                client.Options.Proxy = null;
            else if (uri.Scheme != Uri.UriSchemeWss)
                throw new InvalidOperationException($"The address {address} is not encrypted, which is only allowed on this machine. "
                    + "It should begin with wss://.");
            await client.ConnectAsync(uri, cancellation.Token).ConfigureAwait(false);
            events.Enqueue(SocketEvent.Opened);
            await Task.WhenAll(SendQueuedMessages(), ReceiveMessages()).ConfigureAwait(false);
            events.Enqueue(SocketEvent.CreateEnded(client.CloseStatusDescription ?? ""));
        }
        catch (Exception failure)
        {
            events.Enqueue(SocketEvent.CreateEnded(failure.GetBaseException().Message));
        }
        finally
        {
            client.Dispose();
        }
    }

    // A ClientWebSocket can only send one message at a time, so further messages wait in a queue.
    private async Task SendQueuedMessages()
    {
        await foreach (var data in outgoingMessages.Reader.ReadAllAsync(cancellation.Token).ConfigureAwait(false))
            await client.SendAsync(data, WebSocketMessageType.Binary, endOfMessage: true, cancellation.Token).ConfigureAwait(false);
        await client.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, cancellation.Token).ConfigureAwait(false);
    }

    private async Task ReceiveMessages()
    {
        try
        {
            var part = new byte[1 << 14];
            using var message = new MemoryStream();
            while (await client.ReceiveAsync(part, cancellation.Token).ConfigureAwait(false) is { MessageType: not WebSocketMessageType.Close } received)
            {
                message.Write(part, 0, received.Count);
                if (message.Length > MaxMessageBytes)
                    throw new InvalidDataException($"A message is larger than {MaxMessageBytes} bytes.");
                if (!received.EndOfMessage)
                    continue;
                events.Enqueue(SocketEvent.CreateReceived(message.ToArray()));
                message.SetLength(0);
            }
        }
        finally
        {
            // Sending the last messages may take a second at most. Otherwise a server that no longer reads them would delay the event Ended.
            outgoingMessages.Writer.TryComplete();
            cancellation.CancelAfter(CloseTimeout);
        }
    }
}
