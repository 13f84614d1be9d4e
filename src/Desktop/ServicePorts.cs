using System.Net;
using System.Net.Sockets;
using Pavik.LocalService;

namespace Pavik.Desktop;

/// <summary>Where the game's server on this machine listens, or will once a game has started it.</summary>
internal static class ServicePorts
{
    private const int Choice = 100;

    private static string DataFolder => new ServiceSettings().DataFolder;

    /// <summary>Those of the service that runs; none if this user has none.</summary>
    public static (int Http, int Socket)? Find() => Whereabouts.Find(DataFolder);

    /// <summary>Without a service the usual ports, or the next ones where other programs or users have those. All games that start together choose the same.</summary>
    public static (int Http, int Socket) Choose(int usualHttp, int usualSocket)
    {
        if (Find() is { } running)
            return running;
        var free = (FindFree(usualHttp), FindFree(usualSocket));
        // Another game's service may have begun meanwhile, and taken those before these.
        return Find() ?? free;
    }

    private static int FindFree(int usual)
    {
        for (var port = usual; port < Math.Min(usual + Choice, ushort.MaxValue); port++)
        {
            try
            {
                using var look = new TcpListener(IPAddress.Loopback, port);
                look.Start();
                return port;
            }
            catch (SocketException)
            {
                // Taken, or kept back by the system.
            }
        }

        return usual;
    }
}
