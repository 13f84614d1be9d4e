using System.Globalization;

namespace Pavik.LocalService;

/// <summary>
/// Tells the user's games whether the service is running, and on which ports. A running service locks a file, and the system releases this lock
/// even after a crash.
/// </summary>
public sealed class ServiceDiscovery : IDisposable
{
    private const string LockFileName = "InUse.lock";
    private const string PortsFileName = "Ports.txt";
    private const int RetryIntervalMilliseconds = 10;
    private const int LockTimeoutMilliseconds = 200;
    private const int StartTimeoutMilliseconds = 2000;

    private readonly FileStream lockFile;
    private readonly string portsPath;

    /// <exception cref="IOException">Another service uses the folder.</exception>
    public ServiceDiscovery(string folder)
    {
        lockFile = AcquireLock(Path.Combine(folder, LockFileName));
        portsPath = Path.Combine(folder, PortsFileName);
        File.Delete(portsPath);
    }

    /// <summary>Finds the service's ports. If the service is just starting, this waits for it.</summary>
    /// <returns>Null if no service is running for this folder.</returns>
    public static (int Http, int Socket)? FindPorts(string folder)
    {
        for (var waited = 0; waited < StartTimeoutMilliseconds && IsLocked(Path.Combine(folder, LockFileName)); waited += RetryIntervalMilliseconds)
        {
            if (ReadPorts(Path.Combine(folder, PortsFileName)) is { } found)
                return found;
            Thread.Sleep(RetryIntervalMilliseconds);
        }

        return null;
    }

    /// <summary>Publishes the ports. From now on, games can find the service.</summary>
    public void PublishPorts(int http, int socket)
    {
        // Written under another name first, so that no game reads half a file.
        File.WriteAllText(portsPath + ".new", string.Create(CultureInfo.InvariantCulture, $"{http} {socket}"));
        File.Move(portsPath + ".new", portsPath, overwrite: true);
    }

    public void Dispose() => lockFile.Dispose();

    private static FileStream AcquireLock(string file)
    {
        for (var waited = 0; ; waited += RetryIntervalMilliseconds)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (waited < LockTimeoutMilliseconds)
            {
                // A game that checks whether a service is running has the file open for a moment.
                Thread.Sleep(RetryIntervalMilliseconds);
            }
        }
    }

    private static bool IsLocked(string file)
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

    private static (int Http, int Socket)? ReadPorts(string file)
    {
        try
        {
            return File.Exists(file) && File.ReadAllText(file).Split(' ') is [var http, var socket]
                ? (int.Parse(http, CultureInfo.InvariantCulture), int.Parse(socket, CultureInfo.InvariantCulture))
                : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // A service that is just starting may be deleting or replacing the file.
            return null;
        }
    }
}
