using System.Net;
using System.Net.Sockets;
using Pavik.LocalService;

namespace Pavik.Desktop;

/// <summary>Finds the ports of the game's server on this machine, or chooses free ports for a new server.</summary>
internal static class ServicePorts
{
    private const int MaxPortsToTry = 100;

    private static string ServiceDataFolder => new ServiceSettings().DataFolder;

    /// <summary>The ports of this user's running service, if there is one.</summary>
    public static (int Http, int Socket)? FindRunningServicePorts() => ServiceDiscovery.FindPorts(ServiceDataFolder);

    /// <summary>
    /// Returns the ports of the running service, or else the usual ones, or the next free ones if other programs use those.
    /// Thus, two games that start at the same time choose the same ports.
    /// </summary>
    public static (int Http, int Socket) Choose(int usualHttp, int usualSocket)
    {
        if (FindRunningServicePorts() is { } running)
            return running;
        var free = (FindFreePort(usualHttp), FindFreePort(usualSocket));
        // Looks again: another game's service may have started meanwhile and taken the ports that this search had to skip.
        return FindRunningServicePorts() ?? free;
    }

    private static int FindFreePort(int usual)
    {
        for (var port = usual; port < Math.Min(usual + MaxPortsToTry, ushort.MaxValue); port++)
        {
            try
            {
                using var look = new TcpListener(IPAddress.Loopback, port);
                look.Start();
                return port;
            }
            catch (SocketException)
            {
                // The port is taken, or kept back by the system, so the next one is tried.
            }
        }

        return usual;
    }
}
