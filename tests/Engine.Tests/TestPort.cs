using System.Net.NetworkInformation;

namespace Pavik.Engine.Tests;

/// <summary>Finds free ports for the servers that tests start.</summary>
internal static class TestPort
{
    /// <summary>Finds a free port below the range from which the system chooses ports, so that no other program gets it before the server starts.</summary>
    public static int FindFree()
    {
        // Opens no socket to try a port: if another test started a program at that moment, this program would inherit the socket and keep the port for a while.
        var taken = IPGlobalProperties.GetIPGlobalProperties().GetActiveTcpListeners().Select(static listener => listener.Port).ToHashSet();
        while (true)
        {
            var port = Random.Shared.Next(20_000, 30_000);
            if (!taken.Contains(port))
                return port;
        }
    }
}
