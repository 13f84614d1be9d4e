using System.ComponentModel;
using System.Diagnostics;

namespace Pavik.Desktop;

/// <summary>Keeps the game's server on this machine running as long as the game runs, no matter which game has started the server.</summary>
internal sealed class ServiceWatchdog : IDisposable
{
    private const string ServiceProgramName = "Pavik.LocalService";
    private const string LogPrefix = "The game's server: ";
    private static readonly TimeSpan DefaultCheckInterval = TimeSpan.FromSeconds(3);

    private readonly int httpPort;
    private readonly int socketPort;
    private readonly TimeSpan checkInterval;
    private readonly CancellationTokenSource cancellationSource = new();
    private readonly TaskCompletionSource startupCompletion = new();

    /// <param name="checkInterval">The time between two checks whether the service still runs.</param>
    public ServiceWatchdog(int httpPort, int socketPort, TimeSpan? checkInterval = null)
    {
        this.httpPort = httpPort;
        this.socketPort = socketPort;
        this.checkInterval = checkInterval ?? DefaultCheckInterval;
        _ = Task.Run(KeepServiceRunning);
    }

    /// <summary>A task that ends once the service runs, or once the first attempt to start it has failed.</summary>
    public Task StartupTask => startupCompletion.Task;

    /// <summary>The service process that this game has started last; null if it has not had to start one.</summary>
    public Process? ServiceProcess { get; private set; }

    /// <summary>Leaves the service running: another game may use it, and without any game it ends by itself.</summary>
    public void Dispose() => cancellationSource.Cancel();

    private async Task KeepServiceRunning()
    {
        try
        {
            // Each failure doubles the pause, because its cause may last, such as a full disk.
            for (var pause = checkInterval; ; pause *= 2)
            {
                if (IsServiceRunning() || await StartService())
                    pause = checkInterval;
                startupCompletion.TrySetResult();
                await Task.Delay(pause, cancellationSource.Token);
            }
        }
        catch (OperationCanceledException)
        {
            // The game has ended, so the server is no longer watched.
        }
        catch (Exception failure) when (failure is Win32Exception or IOException)
        {
            Log.Error($"The game's server cannot be started, so this game stays offline: {failure.Message}");
        }

        startupCompletion.TrySetResult();
    }

    private bool IsServiceRunning() => ServicePorts.FindRunningServicePorts() == (httpPort, socketPort);

    /// <returns>Whether a service is running now.</returns>
    private async Task<bool> StartService()
    {
        var file = Path.Combine(AppContext.BaseDirectory, ServiceProgramName);
        var host = Environment.ProcessPath is { } path && Path.GetFileNameWithoutExtension(path) == "dotnet" ? path : null;
        // Keeps the service from inheriting the game's output; otherwise a program that reads this output would have to wait until the service ends, too.
        StandardHandles.PreventInheritance();
        var start = new ProcessStartInfo(host ?? file + Path.GetExtension(Environment.ProcessPath))
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            CreateNoWindow = true,
            // Limits how much garbage the service gathers before it is collected; by default, that depends on the size of the processor's cache.
            // The service's project file cannot set this limit.
            Environment = { ["DOTNET_GCgen0size"] = "0x80000" },
        };
        if (host is not null)
            start.ArgumentList.Add(file + ".dll");
        foreach (var word in (string[])["--http-port", $"{httpPort}", "--socket-port", $"{socketPort}"])
            start.ArgumentList.Add(word);
        var service = ServiceProcess = Process.Start(start)!;
        // The service writes its first line as soon as it listens.
        if (await service.StandardOutput.ReadLineAsync(cancellationSource.Token) is { } line)
        {
            Log.Info(LogPrefix + line);
            _ = Task.Run(() => LogServiceErrors(service.StandardError));
            return true;
        }

        // This service may have ended only because another game has started one in the meantime, which is no error.
        if (IsServiceRunning())
            return true;
        await LogServiceErrors(service.StandardError);
        return false;
    }

    private static async Task LogServiceErrors(StreamReader errors)
    {
        while (await errors.ReadLineAsync() is { } line)
            Log.Error(LogPrefix + line);
    }
}
