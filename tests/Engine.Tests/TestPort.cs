using System.Net;
using System.Net.Sockets;

namespace Pavik.Engine.Tests;

/// <summary>Finds free ports for the servers that tests start.</summary>
internal static class TestPort
{
    /// <summary>Finds a free port below the range from which the system chooses ports, so that no other program gets it before the server starts.</summary>
    public static int FindFree()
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
                // This port is taken; the next one may be free.
            }
        }
    }
}
