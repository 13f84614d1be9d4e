/*
 * Stands in for a network connection: a test queues events with AddEvent for the code under test
 * to take in the same order, and then looks at SentMessages and IsClosed.
 */
using Ferrox.Net;

namespace Pavik.Game.Tests;

/// <summary>A socket for tests, whose events all come from the test.</summary>
internal sealed class TestSocket(string address) : INetSocket
{
    private readonly Queue<SocketEvent> events = [];

    public string Address => address;

    public List<byte[]> SentMessages { get; } = [];

    public bool IsClosed { get; private set; }

    public void AddEvent(SocketEvent happened) => events.Enqueue(happened);

    /// <summary>
    /// Keeps the array itself, not a copy, so a sender that reuses its buffer would change the
    /// record.
    /// </summary>
    public void Send(byte[] data) => SentMessages.Add(data);

    public bool TryDequeueEvent(out SocketEvent happened) => events.TryDequeue(out happened);

    public void Dispose() => IsClosed = true;
}
