using System.Net;
using System.Net.Sockets;

namespace Pavik.Engine.Tests;

/// <summary>Finds ports for servers of tests.</summary>
internal static class TestPort
{
    /// <summary>One that nobody listens to, below those that the system hands out: another test program might get one of these before it is used here.</summary>
    public static int Find()
    {
        while (true)
        {
            var port = Random.Shared.Next(20_000, 30_000);
            try
            {
                using var probe = new TcpListener(IPAddress.Loopback, port);
                probe.Start();
                return port;
            }
            catch (SocketException)
            {
                // Taken: the next one may be free.
            }
        }
    }
}
