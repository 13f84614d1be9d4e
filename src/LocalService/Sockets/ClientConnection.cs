using System.Net.WebSockets;

namespace Pavik.LocalService.Sockets;

/// <summary>The connection to one game. Messages can be sent from any thread, and are sent one after another in the order of the calls.</summary>
internal sealed class ClientConnection(WebSocket socket, CancellationToken end) : IDisposable
{
    private const int MaxQueuedMessages = 1000;

    private readonly byte[] receiveBuffer = new byte[4096];
    private readonly Lock sendLock = new();
    private Task lastSendTask = Task.CompletedTask;
    private int queuedMessageCount;

    /// <summary>The player of this game, and the token of the login; null until the game has logged in.</summary>
    public (long Player, string Token)? LoginInfo { get; set; }

    /// <returns>The next bytes, which are valid until the next call; null if the game has closed the connection.</returns>
    public async Task<ReadOnlyMemory<byte>?> Receive()
    {
        var piece = await socket.ReceiveAsync(receiveBuffer.AsMemory(), end);
        if (piece.MessageType != WebSocketMessageType.Close)
            return receiveBuffer.AsMemory(0, piece.Count);
        await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, end);
        return null;
    }

    public Task Send(byte[] message)
    {
        lock (sendLock)
            return lastSendTask = SendAfter(lastSendTask, message);
    }

    /// <returns>False if the game is gone.</returns>
    public async Task<bool> TrySend(byte[] message)
    {
        try
        {
            await Send(message);
            return true;
        }
        catch (Exception failure) when (failure is WebSocketException or OperationCanceledException or ObjectDisposedException)
        {
            return false;
        }
    }

    public void Dispose() => socket.Dispose();

    private async Task SendAfter(Task earlier, byte[] message)
    {
        // Disconnects a game that no longer reads its messages. Otherwise they would pile up in memory.
        if (Interlocked.Increment(ref queuedMessageCount) > MaxQueuedMessages)
            socket.Abort();
        try
        {
            await earlier.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            await socket.SendAsync(message, WebSocketMessageType.Binary, true, end);
        }
        finally
        {
            Interlocked.Decrement(ref queuedMessageCount);
        }
    }
}
