/*
 * Packs requests into length-prefixed packets and reads the service's packets back. Ask sends one
 * request and returns whatever arrives next, so pending notices must be received first; the first
 * Ask also puts the route number in front.
 */
using System.Buffers.Binary;
using System.Net.WebSockets;
using CommonGameModule.PbCore;
using Google.Protobuf;

namespace Pavik.LocalService.Tests;

/// <summary>The connection of a game to the service.</summary>
internal sealed class TestSocket(WebSocket socket) : IDisposable
{
    private const int GateRouteId = 10_000;

    private readonly byte[] receiveBuffer = new byte[short.MaxValue];
    private bool hasSentRoute;

    public async Task<PbPacket> Ask(int id, IMessage request)
    {
        var packet = new PbPacket { Cmd = id, Body = request.ToByteString() }.ToByteArray();
        // For a packet of 3 bytes the first message has 4 + 2 + 3 = 9 bytes, a later one 5. The
        // positions below are counted from the end, so they fit both.
        var message = new byte[(hasSentRoute ? 0 : 4) + 2 + packet.Length];
        if (!hasSentRoute)
            BinaryPrimitives.WriteInt32BigEndian(message, GateRouteId);
        hasSentRoute = true;
        BinaryPrimitives.WriteInt16BigEndian(message.AsSpan(message.Length - packet.Length - 2), (short)packet.Length);
        packet.CopyTo(message.AsSpan(message.Length - packet.Length));
        await socket.SendAsync(message, WebSocketMessageType.Binary, true, TestContext.Current.CancellationToken);
        return await Receive();
    }

    /// <summary>Waits for the next message.</summary>
    public async Task<PbPacket> Receive()
    {
        var message = await socket.ReceiveAsync(receiveBuffer, TestContext.Current.CancellationToken).WaitAsync(TimeSpan.FromMinutes(1));
        // Skips the two length bytes.
        return PbPacket.Parser.ParseFrom(receiveBuffer, 2, message.Count - 2);
    }

    public void Dispose() => socket.Dispose();
}
