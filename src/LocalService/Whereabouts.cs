using System.Globalization;

namespace Pavik.LocalService;

/// <summary>Tells a user's games where his service listens. The service claims its data folder, and the system ends the claim with the program, so nobody else is taken for it.</summary>
public sealed class Whereabouts : IDisposable
{
    private const string ClaimName = "InUse.lock";
    private const string PortsName = "Ports.txt";
    private const int Pause = 10;
    private const int LongestLook = 200;
    private const int LongestStart = 2000;

    private readonly FileStream claim;
    private readonly string ports;

    /// <exception cref="IOException">Another service uses the folder.</exception>
    public Whereabouts(string folder)
    {
        claim = Claim(Path.Combine(folder, ClaimName));
        ports = Path.Combine(folder, PortsName);
        File.Delete(ports);
    }

    /// <summary>Waits for a service that begins.</summary>
    /// <returns>None if the folder has no service.</returns>
    public static (int Http, int Socket)? Find(string folder)
    {
        for (var waited = 0; waited < LongestStart && IsClaimed(Path.Combine(folder, ClaimName)); waited += Pause)
        {
            if (Read(Path.Combine(folder, PortsName)) is { } found)
                return found;
            Thread.Sleep(Pause);
        }

        return null;
    }

    /// <summary>The service can be asked from now on.</summary>
    public void Tell(int http, int socket)
    {
        // Nobody is to read half of it.
        File.WriteAllText(ports + ".new", string.Create(CultureInfo.InvariantCulture, $"{http} {socket}"));
        File.Move(ports + ".new", ports, overwrite: true);
    }

    public void Dispose() => claim.Dispose();

    private static FileStream Claim(string file)
    {
        for (var waited = 0; ; waited += Pause)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (waited < LongestLook)
            {
                // A game that looks whether there is a service has the file open as well, for a moment.
                Thread.Sleep(Pause);
            }
        }
    }

    private static bool IsClaimed(string file)
    {
        if (!File.Exists(file))
            return false;
        try
        {
            using var look = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
            return false;
        }
        catch (IOException)
        {
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static (int Http, int Socket)? Read(string file)
    {
        try
        {
            return File.Exists(file) && File.ReadAllText(file).Split(' ') is [var http, var socket]
                ? (int.Parse(http, CultureInfo.InvariantCulture), int.Parse(socket, CultureInfo.InvariantCulture))
                : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // A service that begins takes away what the last one left, or puts its own in place.
            return null;
        }
    }
}
